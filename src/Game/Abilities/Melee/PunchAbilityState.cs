namespace Game;

/// <summary>A left and a right punch, each with its own animation.</summary>
public sealed class PunchAbilityState : TwoHitAbilityState
{
    private const float RecoveredTime = 0.8f;

    protected override bool HasRecovered => Progress(Data.AbilityAnimPlay2) >= RecoveredTime;

    protected override void OnSecondHit(IMainBehaviour victim) =>
        PlayAnimation(Data.AbilityAnimPlay2, swapBased: false);
}
