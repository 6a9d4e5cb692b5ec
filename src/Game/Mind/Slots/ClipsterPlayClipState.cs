namespace Game;

/// <summary>Plays an animation from its start on the base layer of a given player.</summary>
public sealed class ClipsterPlayClipState : MonoStateComponent
{
    [Serialized]
    private AnimationPlayer _clipsterComponent;

    [Serialized]
    private ClipsterPlayData _abilityAnimPlay = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _abilityAnimPlay.PlayOnClipster(_clipsterComponent);
        _abilityAnimPlay.PrimeState!.NormalizedTime = 0;
    }
}
