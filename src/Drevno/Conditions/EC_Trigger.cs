namespace Drevno;

/// <summary>Completes when each of the listed filters has accepted a contact.</summary>
public sealed class EC_Trigger : EndingCondition
{
    [Serialized]
    public PhysicsInteractionFilter[] Triggers = [];

    public override bool CheckEnded() => Array.TrueForAll(Triggers, static trigger => trigger.IsTriggered);

    public override float GetPercentage() =>
        Triggers
            .Reduce(static (sum, one) => sum + one, static trigger => trigger.IsTriggered ? 1f : 0, 0)
            .FractionOf(Triggers.Length);
}
