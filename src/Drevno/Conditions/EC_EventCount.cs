namespace Drevno;

/// <summary>Completes when an event has been raised often enough.</summary>
public sealed class EC_EventCount : EndingCondition
{
    /// <summary>The number of raises that completes the condition.</summary>
    [Serialized]
    public int Target = 1;

    [Serialized]
    public GameEvent Event;

    /// <summary>Each raise decrements the count.</summary>
    [Serialized]
    public GameEvent? DecreaseEvent;

    private int current;

    public override bool CheckEnded() => current >= Target;

    public override float GetPercentage() => MathExtension.FractionOf(current, Target);

    protected override void WhenEnabled()
    {
        Event.AddInstantListener(OnIncrease);
        DecreaseEvent?.AddInstantListener(OnDecrase);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Event.RemoveInstantListener(OnIncrease);
        DecreaseEvent?.RemoveInstantListener(OnDecrase);
    }

    private void OnIncrease(object? argument) => current++;

    private void OnDecrase(object? argument) => current--;
}
