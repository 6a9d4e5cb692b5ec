using System.Collections;

namespace Game;

/// <summary>Runs up to the target and staggers it twice. Only the second hit deals damage.</summary>
public abstract class TwoHitAbilityState : TargetedRoutineAbilityState
{
    private const float Reach = 0.9f;

    /// <summary>Normalized time of the first animation from which the second hit can land.</summary>
    private const float SecondHitTime = 0.657f;

    [Serialized]
    private SceneObject? _staggerDisablePrefab;

    /// <summary>Fraction of the remaining distance covered per second.</summary>
    [Serialized]
    private float _speed = 10;

    /// <summary>Raised when the player lands the second hit.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    protected PunchAbilityDataSet Data { get; private set; }

    /// <summary>Whether the ability may end after the second hit.</summary>
    protected virtual bool HasRecovered => true;

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        Data = Main.GetDataSet<PunchAbilityDataSet>();
    }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (CurrentTarget is not { } victim)
            yield break;
        while (IsApproaching(victim))
            yield return null;
        if (!IsStillTarget(victim))
            yield break;
        PlayAnimation(Data.AbilityAnimPlay, swapBased: false);
        Stagger(victim, Data.LaunchClip);
        OnFirstHit(victim);

        do yield return null;
        while (Progress(Data.AbilityAnimPlay) < SecondHitTime || IsApproaching(victim));
        if (!IsStillTarget(victim))
            yield break;
        Stagger(victim, Data.LaunchClip2);
        OnSecondHit(victim);
        RaisePlayerFeedback(_feedbackEvent);
        TryNotifyPhysicalHit(victim);

        do yield return null;
        while (!HasRecovered);
    }

    protected virtual void OnFirstHit(IMainBehaviour victim) { }

    protected abstract void OnSecondHit(IMainBehaviour victim);

    /// <summary>Advances one step; returns false once the victim is in reach or lost.</summary>
    private bool IsApproaching(IMainBehaviour victim) =>
        IsStillTarget(victim) && CloseIn(victim, _speed * Time.Delta) >= Reach;

    private void Stagger(IMainBehaviour victim, AudioClip sound)
    {
        victim.OfferDisable(_staggerDisablePrefab);
        Data.AudioSource.PlayOneShot(sound);
    }
}
