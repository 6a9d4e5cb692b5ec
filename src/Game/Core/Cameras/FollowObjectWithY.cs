namespace Game;

/// <summary>Rises and sinks with another object.</summary>
public sealed class FollowObjectWithY : Component, IAfterFrameTick
{
    [Serialized]
    private SceneObject? target;

    /// <summary>Only its height counts.</summary>
    [Serialized]
    private Vector3 offset;

    [Serialized]
    private float smoothSpeed = 0.2f;

    private float velocity;

    public void AfterFrameTick()
    {
        if (!Alive(target))
            return;
        var place = Transform.Position;
        var goal = target.Transform.Position.Y + offset.Y;
        Transform.Position = place with
        {
            Y = MathUtil.SmoothDamp(place.Y, goal, ref velocity, smoothSpeed, Time.Delta),
        };
    }
}
