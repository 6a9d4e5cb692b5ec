namespace Game;

/// <summary>Detaches the main from its user, keeping its world pose.</summary>
public sealed class RQMomentSetThisMainsParentNull : BaseOrdynMomentActionState
{
    protected override void OnMomentAction() => Main.MovementTransform.SetParent(null);
}
