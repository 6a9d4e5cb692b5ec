namespace Game;

/// <summary>Leaves the main where it is in the world instead of following its user.</summary>
public sealed class RQMomentSetThisMainsParentNull : BaseOrdynMomentActionState
{
    protected override void OnMomentAction() => Main.MovementTransform.SetParent(null);
}
