using System.Collections;

namespace Game;

/// <summary>The flytrap's strike: the tip flies to a point on the target and returns to rest.</summary>
internal sealed class TentacleLash(FlytrapDataSet plant, ISceneObjectPoolKeeper? pool)
{
    /// <summary>The stalk's sway between strikes.</summary>
    public const float RestAmount = 0.75f;

    private const float StrokeAmount = 0.1f;
    private const float StiffenSeconds = 0.3f;
    private const float HitSoundDelay = 0.1f;

    private readonly Tail _tail = plant.TailRig!;
    private readonly Transform _tip = plant.TentacleTarget!;

    /// <summary>True from the start of a strike until the tip is back.</summary>
    public bool IsBusy { get; private set; }

    private Vector3 RestPosition => plant.TentFirstPos!.Position;

    public void RestIfIdle()
    {
        if (!IsBusy)
            _tip.Position = RestPosition;
    }

    public void Reach(Transform point, float seconds, Ease ease)
    {
        IsBusy = true;
        Tweens.Float(_tail, _tail.Amount, StrokeAmount, StiffenSeconds, amount => _tail.Amount = amount);
        Tweens.Move(_tip, point.Position, seconds).Ease(ease);
    }

    public void Retract(float seconds, Ease ease, Action onFinished) =>
        Tweens.Move(_tip, RestPosition, seconds).Ease(ease).OnDone(onFinished);

    public void ShowHit(Transform point)
    {
        if (Alive(plant.ExplosionFx))
            pool?.Retrieve(plant.ExplosionFx, point.Position, Quaternion.Identity);
    }

    public IEnumerator PlaySounds()
    {
        plant.AudioSource.SafePlayOneShot(plant.TentacleWooshSound, 1);
        yield return Yielders.Get(HitSoundDelay);
        plant.AudioSource.SafePlayOneShot(plant.TentacleHitSound, 1);
        plant.AudioSource.SafePlayOneShot(plant.TentacleHitSound2, 1);
    }

    /// <summary>Ends the strike immediately.</summary>
    public void Finish()
    {
        Tweens.StopAll(_tail);
        Tweens.StopAll(_tip);
        (IsBusy, _tail.Amount) = (false, RestAmount);
        RestIfIdle();
    }
}
