namespace Vantor;

/// <summary>Keeps the main that a variable holds running. A change is ignored while the old main holds a body slot.</summary>
public sealed class OrdynDMRRunSceneObjectMainState : RunnerRequestState
{
    [Serialized]
    private VantDataSetGetter<OrdynVariableDataSet<SceneObject>> _sceneObject = new();

    [Serialized]
    private VantDataSetGetter<OrdynOccupiableSlotDataSet> _occupiableSlot = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _occupiableSlot.GetDataSet(Main);
        RequestStart(_sceneObject.GetDataSet(Main).Value, LocomotionRequestID);
        this.OnValueChanged(_sceneObject.Data, (s, _, old, now) => s.OnSceneObjectChanged(old, now));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        RequestCancel(_sceneObject.Data.Value);
    }

    private void OnSceneObjectChanged(SceneObject? old, SceneObject? now)
    {
        if (_occupiableSlot.Data.HoldsAnySlot(old))
            return;
        RequestCancel(old);
        RequestStart(now, LocomotionRequestID);
    }
}
