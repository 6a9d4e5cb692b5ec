namespace Vantor;

/// <summary>Puts the application's two pools into a blackboard, from where everybody takes them.</summary>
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

    /// <summary>Without it both variables are there, but empty.</summary>
    [Serialized]
    private bool _isPusher;

    public bool IsPusher => _isPusher;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(_scriptableObjectPoolCVK, _isPusher ? _scriptableObjectPool : null);
        blackboard.SetValueOrCreateNewAndSet(_sceneObjectPoolCVK, _isPusher ? _sceneObjectPool : null);
    }
}
