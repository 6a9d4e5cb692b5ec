namespace Vantor;

/// <summary>Eases its object toward a target.</summary>
public sealed class TransformFollower : Component, IFrameTick
{
    [Serialized]
    public Transform? Target;

    /// <summary>Fraction of the remaining distance covered per second.</summary>
    [Serialized]
    public float Speed;

    void IFrameTick.FrameTick()
    {
        if (Alive(Target))
            Transform.Position = Vector3.Lerp(
                Transform.Position,
                Target.Position,
                Math.Clamp(Time.Delta * Speed, 0, 1)
            );
    }
}
