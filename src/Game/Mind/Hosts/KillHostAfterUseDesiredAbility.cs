using System.Collections;

namespace Game;

/// <summary>Requests the host's death after the main has requested its ability a number of times.</summary>
public sealed class KillHostAfterUseDesiredAbility : MonoStateComponent
{
    /// <summary>The number of ability requests at which the host is killed.</summary>
    [Serialized]
    private int _allowedSkillCount;

    [Serialized]
    private EventSignalContainer _killHostEvent;

    /// <summary>Seconds from the last use to the request.</summary>
    [Serialized]
    private float _killHostDelay;

    private int _count;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            RQAttributes.GetBaseBodyAbilityUsage(Main),
            (d, h) => d.onIsDesireUseAbilityChanged += h,
            (d, h) => d.onIsDesireUseAbilityChanged -= h,
            (KillHostAfterUseDesiredAbility s, IMainBehaviour _, bool _, bool isDesired) => s.Count(isDesired)
        );
    }

    private void Count(bool isDesired)
    {
        if (!isDesired || ++_count != _allowedSkillCount)
            return;
        StartRoutine(KillLater());
        _count = 0;
    }

    private IEnumerator KillLater()
    {
        yield return Yielders.Get(_killHostDelay);
        _killHostEvent.Raise();
    }
}
