namespace Vantor;

/// <summary>Applies another object's overriders to an actor's blackboard before the actor's states read it.</summary>
public sealed class ActorVBOApplier : Component
{
    [Serialized]
    private Actor _actor;

    [Serialized]
    private SceneObject _overriderObject;

    private bool _isListening;

    /// <summary>Applies the overrides now and cancels the pending automatic application.</summary>
    public void Apply()
    {
        StopListening();
        if (_actor.VariableBlackboard is not BaseVariableBlackboard blackboard)
            return;
        foreach (var overrider in VariableBlackboardOverrider.AllOn(_overriderObject.Transform))
            overrider.ApplyOverrides(blackboard);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_actor.IsInitialized)
        {
            Apply();
            return;
        }
        _isListening = true;
        _actor.onActorInitializedBlackboardBeforeInitializeAction += Apply;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        StopListening();
    }

    private void StopListening()
    {
        if (!_isListening)
            return;
        _isListening = false;
        _actor.onActorInitializedBlackboardBeforeInitializeAction -= Apply;
    }
}
