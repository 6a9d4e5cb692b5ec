using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The GPU instance data of one rounded box: pose, half size, radius and colors.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Part
{
    public Vector4 RowX;
    public Vector4 RowY;
    public Vector4 RowZ;
    public Vector3 Half;
    public float Radius;
    public uint Color;
    public uint Emission;
    public float Glow;
    private float _shadow;

    public readonly Vector3 Center => new(RowX.W, RowY.W, RowZ.W);

    public readonly bool IsOpaque => Color >> 24 == 255;

    public bool CastsShadow
    {
        readonly get => _shadow > 0;
        set => _shadow = value ? 1 : 0;
    }

    /// <summary>The world direction of the local X, Y or Z axis.</summary>
    public readonly Vector4 Axis(int index) => new(RowX[index], RowY[index], RowZ[index], 0);

    /// <summary>How far the box extends from its center along a plane's normal.</summary>
    public readonly float Reach(Vector4 plane)
    {
        var local = RowX * plane.X + RowY * plane.Y + RowZ * plane.Z;
        return Vector3.Dot(Vector3.Abs(local.AsVector3()), Half);
    }

    public void SetPose(Vector3 position, Quaternion q, Vector3 size, float radius)
    {
        var (x, y, z) = (q.X + q.X, q.Y + q.Y, q.Z + q.Z);
        var (xx, yy, zz) = (q.X * x, q.Y * y, q.Z * z);
        var (xy, xz, yz) = (q.X * y, q.X * z, q.Y * z);
        var (wx, wy, wz) = (q.W * x, q.W * y, q.W * z);
        RowX = new Vector4(1 - yy - zz, xy - wz, xz + wy, position.X);
        RowY = new Vector4(xy + wz, 1 - xx - zz, yz - wx, position.Y);
        RowZ = new Vector4(xz - wy, yz + wx, 1 - xx - yy, position.Z);
        Half = Vector3.Abs(size) / 2;
        Radius = radius;
    }

    /// <summary>Uses the material's color and glow where it sets them, otherwise the given ones.</summary>
    public void Paint(Material material, Color color, float glow)
    {
        Color = (material.BaseColor ?? color).ToBytes();
        Emission = material.Emission?.ToBytes() ?? 0;
        Glow = (material.Glow ?? glow) + material.ExtraGlow;
    }
}
