/*
 * Parents the style's arrow object to a character pivot, starts its behaviour and shares it
 * through SmartArrowAbilityUserDataSet; the exit stops it and withdraws it again.
 */
namespace Game;

/// <summary>Lets a style's smart arrow hover beside the character.</summary>
public sealed class EquipSmartArrowState : MonoStateComponent
{
    [Serialized]
    private VarField<TransformCVK, Transform> _arrowMainPivot = new();

    [Serialized]
    private SceneObject _arrowMainObject;

    private IMainBehaviour _arrowMain;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _arrowMainPivot.Get(VariableBlackboard);
        // Without a pivot the arrow stays where it is, but it is still published and started.
        if (_arrowMainPivot.Value is { } pivot)
        {
            _arrowMainObject.Transform.SetPositionAndRotation(pivot.Position, pivot.Rotation);
            _arrowMainObject.Transform.SetParent(pivot);
        }
        _arrowMain = _arrowMainObject.GetComponent<IMainBehaviour>()!;
        Main.GetDataSet<SmartArrowAbilityUserDataSet>().ArrowMain = _arrowMain;
        _arrowMain.InitializeIfNot();
        _arrowMain.BeginIfNot();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (!Alive(_arrowMainObject))
            return;
        // Makes the arrow a sibling of this state's object, so that it no longer hangs from the
        // character's pivot.
        _arrowMainObject.Transform.SetParent(Transform.Parent);
        _arrowMain.StopIfNot();
        // The arrow returns to a pool, and may soon belong to another user.
        Main.TryGetDataSet<SmartArrowAbilityUserDataSet>()?.ArrowMain = null;
    }
}
