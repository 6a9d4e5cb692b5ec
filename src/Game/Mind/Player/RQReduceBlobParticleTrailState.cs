/*
 * Swaps the trail's lifetime on enter and puts the earlier value back on exit, so the exit relies
 * on a preceding enter.
 */
namespace Game;

/// <summary>Shortens the blob's trail until the exit.</summary>
public sealed class RQReduceBlobParticleTrailState : MonoStateComponent
{
    [Serialized]
    public ParticleSystem BlobTrail;

    /// <summary>Seconds.</summary>
    [Serialized]
    public float TrailLifeTimeOnAirborne;

    /// <summary>
    /// Read anew at each enter, so a lifetime set beforehand by other code is what returns.
    /// </summary>
    private float _initLifeTime;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        (_initLifeTime, BlobTrail.Lifetime) = (BlobTrail.Lifetime, TrailLifeTimeOnAirborne);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        BlobTrail.Lifetime = _initLifeTime;
    }
}
