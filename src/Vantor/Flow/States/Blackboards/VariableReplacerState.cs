namespace Vantor;

/// <summary>Replaces variables with those of another actor, skipping any that it lacks.</summary>
public sealed class VariableReplacerState : MonoStateComponent
{
    [Serialized]
    private List<CustomVariableKey> _replacedKeys = [];

    /// <summary>The variable that holds the other actor.</summary>
    [Serialized]
    private ActorCVK? _otherActorCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var other = _otherActorCVK?.Get(VariableBlackboard)?.Value;
        if (Alive(other) && VariableBlackboard is { } own)
        {
            foreach (var key in _replacedKeys)
                if (!own.Refuses(key))
                    key.ReplaceOrAdd(other.VariableBlackboard, own);
        }
        else
        {
            Log.Error($"OtherActor is null {this}", this);
        }
        FinishIfNot();
    }
}
