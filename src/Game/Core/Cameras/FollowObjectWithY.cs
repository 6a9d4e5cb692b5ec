/*
 * After each frame, only y is damped towards the target's height plus the offset; x and z keep
 * their values.
 */
namespace Game;

/// <summary>Smoothly follows another object's height.</summary>
public sealed class FollowObjectWithY : Component, IAfterFrameTick
{
    [Serialized]
    private SceneObject? target;

    /// <summary>Only y is used.</summary>
    [Serialized]
    private Vector3 offset;

    /// <summary>Smoothing time in seconds.</summary>
    [Serialized]
    private float smoothSpeed = 0.2f;

    /// <summary>
    /// SmoothDamp reads and updates this through ref, so it must survive between frames for the
    /// motion to stay smooth.
    /// </summary>
    private float velocity;

    public void AfterFrameTick()
    {
        if (!Alive(target))
            return;
        var position = Transform.Position;
        var goal = target.Transform.Position.Y + offset.Y;
        Transform.Position = position with
        {
            Y = MathUtil.SmoothDamp(position.Y, goal, ref velocity, smoothSpeed, Time.Delta),
        };
    }
}
