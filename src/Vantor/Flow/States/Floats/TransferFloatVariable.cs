namespace Vantor;

/// <summary>
/// Continuously transfers a resource between the actor and a target. The target's tags determine the direction and
/// rate.
/// </summary>
public sealed class TransferFloatVariable : SteppingState
{
    /// <summary>Units per second.</summary>
    [Serialized]
    private floatCVK _transferRateCVK;

    /// <summary>The resource variable, on both the actor and the target.</summary>
    [Serialized]
    private floatCVK _transferPoolCVK;

    /// <summary>The actor's resource is never drained below this value.</summary>
    [Serialized]
    private floatCVK? _sourceMinimumPoolCVK;

    /// <summary>The actor's resource is never filled above this value.</summary>
    [Serialized]
    private floatCVK? _sourceMaximumPoolCVK;

    /// <summary>Target tag that doubles the rate.</summary>
    [Serialized]
    private string _criticalTag = "";

    /// <summary>Target tag that transfers from the actor to the target.</summary>
    [Serialized]
    private string _restoreTag = "";

    /// <summary>Target tag that transfers from the target to the actor.</summary>
    [Serialized]
    private string _leachingTag = "";

    [Serialized]
    private TransformCVK _currentTargetCVK;

    private IActor? _current;
    private TagContainer? _tagContainer;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var target = _currentTargetCVK.Get(VariableBlackboard)!.Value;
        _tagContainer = target.GetComponent<TagContainer>();
        if (_tagContainer is null)
        {
            Log.Info("No container", target);
            return;
        }
        if (target.GetActor() is not { IsRunning: true } actor)
            return;
        _current = actor;
        StartSteps(UpdateMode.Update);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _current = null;
    }

    protected override void Step()
    {
        if (!Alive(_current))
            return;
        var tags = _tagContainer!.Tags;
        if (tags.Contains(_restoreTag))
            RestoreToOther(Amount(tags));
        if (tags.Contains(_leachingTag))
            DrainFromOther(Amount(tags));
    }

    private float Amount(HashSet<string> tags)
    {
        var amount = _transferRateCVK.Get(VariableBlackboard)!.Value * Time.Delta;
        return tags.Contains(_criticalTag) ? amount + amount : amount;
    }

    private void RestoreToOther(float change)
    {
        var source = _transferPoolCVK.Get(VariableBlackboard)!;
        if (Alive(_sourceMinimumPoolCVK))
            change = Math.Min(change, source.Value - _sourceMinimumPoolCVK.Get(VariableBlackboard)!.Value);
        Move(source, change);
    }

    private void DrainFromOther(float change)
    {
        var source = _transferPoolCVK.Get(VariableBlackboard)!;
        if (Alive(_sourceMaximumPoolCVK))
            change = Math.Min(change, _sourceMaximumPoolCVK.Get(VariableBlackboard)!.Value - source.Value);
        Move(source, -change);
    }

    /// <summary>The target may clamp the change, so the source is adjusted by the amount actually applied.</summary>
    private void Move(IVariable<float> source, float change)
    {
        var target = _transferPoolCVK.Get(_current!.VariableBlackboard)!;
        var before = target.Value;
        target.Value = before + change;
        source.Value += before - target.Value;
    }
}
