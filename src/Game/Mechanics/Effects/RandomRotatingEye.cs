using Drevno;

namespace Game;

/// <summary>Glances around at random.</summary>
public sealed class RandomRotatingEye : Component
{
    /// <summary>Maximum angle about each axis, in degrees.</summary>
    [Serialized]
    private float _randomRotateAngle = 30;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _rotateDuration = 0.25f;

    /// <summary>Seconds before each glance.</summary>
    [Serialized]
    private float _idle = 0.5f;

    [Serialized]
    private Ease _ease;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Glance();
    }

    private void Glance()
    {
        var angles = Vector3.One.WithRandom(-_randomRotateAngle, _randomRotateAngle, xyz: true);
        Tweens.RotateLocal(Transform, MathUtil.Euler(angles), _rotateDuration).Ease(_ease).After(_idle).OnDone(Glance);
    }
}
