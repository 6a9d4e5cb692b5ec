namespace Vantor;

public static class Heading
{
    /// <summary>The direction on the ground for a heading in degrees: 0 is +Z, 90 is +X.</summary>
    public static Vector3 ToDirection(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathUtil.Deg2Rad);
        return new Vector3(sin, 0, cos);
    }
}
