namespace Vantor;

/// <summary>Publishes the application's asset pool and scene object pool in a blackboard.</summary>
public sealed class PoolingVBO : VariableBlackboardOverrider
{
    [Serialized]
    private IScriptableObjectPoolCVK _scriptableObjectPoolCVK;

    [Serialized]
    private GeneralScriptableObjectPool? _scriptableObjectPool;

    [Serialized]
    private ISceneObjectPoolKeeperCVK _sceneObjectPoolCVK;

    [Serialized]
    private PMDefaultHandledSceneObjectPool? _sceneObjectPool;

    /// <summary>When false, both variables are created but left null.</summary>
    [Serialized]
    private bool _isPusher;

    public bool IsPusher => _isPusher;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(_scriptableObjectPoolCVK, _isPusher ? _scriptableObjectPool : null);
        blackboard.SetValueOrCreateNewAndSet(_sceneObjectPoolCVK, _isPusher ? _sceneObjectPool : null);
    }
}
