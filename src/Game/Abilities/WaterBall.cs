using System.Collections;

namespace Game;

/// <summary>A ball of water that flies to a point and splashes there. It is purely visual and deals no damage.</summary>
public sealed class WaterBall : Component
{
    private const float ArrivalDistance = 0.4f;
    private const float LingerSeconds = 0.5f;

    /// <summary>Degrees from the vertical above which the ball also spills along the ground.</summary>
    private const float SpillAngle = 30;

    [Serialized]
    private ParticleSystem _WaterBallParticleSystem;

    /// <summary>The fraction of the distance covered, over a progress from 0 to 1.</summary>
    [Serialized]
    private AnimationCurve _SpeedCurve = new();

    /// <summary>Progress per second.</summary>
    [Serialized]
    private float _Speed;

    [Serialized]
    private SceneObject _SplashPrefab;

    [Serialized]
    private SceneObject _SpillPrefab;

    /// <summary>When set, the ball throws itself at this local point as it starts.</summary>
    [Serialized]
    private Vector3 _throwOnStart;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_throwOnStart != Vector3.Zero)
            Throw(Transform.TransformPoint(_throwOnStart));
    }

    /// <summary>A throw during the flight restarts from where the ball is.</summary>
    public void Throw(Vector3 target)
    {
        StopAllRoutines();
        StartRoutine(Fly(Transform.Position, target));
    }

    private IEnumerator Fly(Vector3 start, Vector3 target)
    {
        for (var progress = 0f; progress < 1; progress += Time.Delta * _Speed)
        {
            Transform.Position = Vector3.Lerp(start, target, Math.Clamp(_SpeedCurve.Evaluate(progress), 0, 1));
            if (Vector3.Distance(Transform.Position, target) < ArrivalDistance)
                break;
            yield return null;
        }
        _WaterBallParticleSystem.Stop(withChildren: false, clear: true);
        var heading = MathUtil.LookRotation((target - start) with { Y = 0 });
        Instantiate(_SplashPrefab, target, heading);
        if (MathUtil.Angle(start - target, Vector3.UnitY) > SpillAngle)
            Instantiate(_SpillPrefab, target, heading);
        yield return Yielders.Get(LingerSeconds);
        Destroy(SceneObject);
    }
}
