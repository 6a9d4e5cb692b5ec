namespace Vantor;

/// <summary>Brings IK solvers to a weight, at once or along a curve, and then finishes. An early exit leaves the weights as they are.</summary>
public abstract class IKFadeState(float targetWeight) : MonoStateComponent
{
    /// <summary>Names the actor whose blackboard holds the solvers; null for the state's own blackboard.</summary>
    [Serialized]
    private ActorCVK? _actorCVK;

    [Serialized]
    private List<IKCVK> _ikCVKs = [];

    [Serialized]
    private bool _isInstant = true;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _duration;

    /// <summary>The weight over the elapsed fraction.</summary>
    [Serialized]
    private AnimationCurve _curve = new();

    private IVariableBlackboard _targetBB;
    private float _elapsed;

    public bool IsInstant => _isInstant;

    protected virtual bool SkipsDestroyedActor => false;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var actor = _actorCVK?.Get(VariableBlackboard!)?.Value;
        if (SkipsDestroyedActor && actor is { IsBeingDestroyed: true })
            return;
        _targetBB = (actor is null ? VariableBlackboard : actor.Blackboard())!;
        _elapsed = 0;
        if (_isInstant)
            Complete();
        else
            this.OnUpdate(s => s.Fade());
    }

    private void Fade()
    {
        var elapsed = _elapsed;
        _elapsed += Time.Delta;
        if (_elapsed >= _duration)
            Complete();
        else
            SetWeights(_curve.Evaluate(elapsed / _duration));
    }

    private void Complete()
    {
        SetWeights(targetWeight);
        FinishIfNot();
    }

    private void SetWeights(float weight)
    {
        foreach (var key in _ikCVKs)
            key.Get(_targetBB)?.Value?.Weight = weight;
    }
}

public sealed class OnEnterEnableIKState() : IKFadeState(1);

public sealed class OnEnterDisableIKState() : IKFadeState(0)
{
    protected override bool SkipsDestroyedActor => true;
}
