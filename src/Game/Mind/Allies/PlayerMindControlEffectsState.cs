namespace Game;

/// <summary>Allies have the mind's power and its full health for as long as they are allies.</summary>
public sealed class PlayerMindControlEffectsState : PlayerState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        SubscribeToAllies();
    }

    protected override void OnAllyAdded(IMainBehaviour ally)
    {
        RQAttributes.GetPower(ally).CopyCurrentFrom(RQAttributes.GetPower(Main));
        var health = RQAttributes.GetHealth(ally);
        health.CopyCurrentFrom(RQAttributes.GetHealth(Main));
        health.SetCurrentMaximum();
    }

    protected override void OnAllyRemoved(IMainBehaviour ally)
    {
        RQAttributes.GetPower(ally).ReturnToBaseValuesByCurrentPercentage();
        RQAttributes.GetHealth(ally).ReturnToBaseValuesByCurrentPercentage();
    }
}
