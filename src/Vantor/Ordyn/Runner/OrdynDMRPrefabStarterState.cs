namespace Vantor;

/// <summary>Starts the template that a variable holds, and swaps it when the variable changes. The last one keeps running after the exit.</summary>
public sealed class OrdynDMRPrefabStarterState : RunnerRequestState
{
    [Serialized]
    private VantDataSetGetter<OrdynVariableDataSet<SceneObject>> _prefab = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnValueChanged(_prefab.GetDataSet(Main), (s, _, old, now) => s.OnPrefabChanged(old, now));
        RequestStart(_prefab.Data.Value, "PrefabStarterEnter");
    }

    private void OnPrefabChanged(SceneObject? old, SceneObject? now)
    {
        RequestCancel(old);
        RequestStart(now, ChangeRequestID);
    }
}
