namespace Game;

/// <summary>Reads the on-screen stick.</summary>
public static class StickInput
{
    /// <summary>Right along x, up along z.</summary>
    public static Vector3 Analog => Joystick.Current is { Axes: var axes } ? new(axes.X, 0, axes.Y) : Vector3.Zero;

    /// <summary>Converts stick input to a camera-relative direction on the ground plane, keeping its length.</summary>
    public static Vector3 SeenFrom(Camera? camera, Vector3 analog) =>
        Alive(camera)
            ? OnGround(camera.Transform.Forward) * analog.Z + OnGround(camera.Transform.Right) * analog.X
            : Vector3.Zero;

    private static Vector3 OnGround(Vector3 direction) => MathUtil.Normalized(direction with { Y = 0 });
}
