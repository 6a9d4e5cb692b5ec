namespace Engine;

/// <summary>Math helpers. Angles are in degrees, +Y is up and +Z is forward; results are always finite.</summary>
public static class MathUtil
{
    public const float Deg2Rad = MathF.PI / 180;
    public const float Rad2Deg = 180 / MathF.PI;

    private const float NearSquared = 1e-5f * 1e-5f;

    public static bool Near(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < NearSquared;

    public static bool Near(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < NearSquared;

    public static bool Near(Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b) < NearSquared;

    public static bool Near(Quaternion a, Quaternion b) => MathF.Abs(Quaternion.Dot(a, b)) > 0.999999f;

    public static bool Near(float a, float b) =>
        MathF.Abs(a - b) <= 1e-6f * Math.Max(1, Math.Max(MathF.Abs(a), MathF.Abs(b)));

    /// <summary>The unit vector, or zero if the vector is too short to have a direction.</summary>
    public static Vector3 Normalized(Vector3 value)
    {
        var length = value.Length();
        return length > 1e-5f && float.IsFinite(length) ? value / length : Vector3.Zero;
    }

    public static Vector2 Normalized(Vector2 value)
    {
        var length = value.Length();
        return length > 1e-5f && float.IsFinite(length) ? value / length : Vector2.Zero;
    }

    /// <summary>Normalizes a quaternion; the all-zero default of unset data becomes the identity.</summary>
    public static Quaternion Valid(Quaternion value)
    {
        var length = value.LengthSquared();
        if (!float.IsFinite(length) || length < 1e-12f)
            return Quaternion.Identity;
        return MathF.Abs(length - 1) < 1e-6f ? value : value * (1 / MathF.Sqrt(length));
    }

    /// <summary>The value, or the fallback if it contains a NaN or an infinity.</summary>
    public static Vector3 Finite(Vector3 value, Vector3 fallback) =>
        float.IsFinite(value.X + value.Y + value.Z) ? value : fallback;

    public static float Finite(float value, float fallback) => float.IsFinite(value) ? value : fallback;

    public static Vector2 Finite(Vector2 value, Vector2 fallback) =>
        float.IsFinite(value.X + value.Y) ? value : fallback;

    /// <summary>Component-wise division; 0 where the divisor is 0.</summary>
    public static Vector3 Divide(Vector3 value, Vector3 divisor) =>
        new(
            divisor.X == 0 ? 0 : value.X / divisor.X,
            divisor.Y == 0 ? 0 : value.Y / divisor.Y,
            divisor.Z == 0 ? 0 : value.Z / divisor.Z
        );

    /// <summary>Applies roll (Z), then pitch (X), then yaw (Y).</summary>
    public static Quaternion Euler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Deg2Rad, degrees.X * Deg2Rad, degrees.Z * Deg2Rad);

    public static Quaternion Euler(float x, float y, float z) => Euler(new Vector3(x, y, z));

    /// <summary>A rotation in degrees about an axis; the identity for a zero axis.</summary>
    public static Quaternion AngleAxis(float degrees, Vector3 axis)
    {
        var unit = Normalized(axis);
        return unit == Vector3.Zero ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(unit, degrees * Deg2Rad);
    }

    /// <summary>The inverse of <see cref="Euler(Vector3)"/>, with angles from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var q = Valid(rotation);
        var sine = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float yaw;
        float roll;
        if (MathF.Abs(sine) > 0.99999f)
        {
            yaw = MathF.Atan2(2 * (q.W * q.Y - q.X * q.Z), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            roll = 0;
        }
        else
        {
            yaw = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(ToPositiveDegrees(MathF.Asin(sine)), ToPositiveDegrees(yaw), ToPositiveDegrees(roll));

        static float ToPositiveDegrees(float radians)
        {
            var degrees = radians * Rad2Deg;
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    /// <summary>
    /// Rotates +Z to the direction, keeping +Y as close to up as possible; the identity for a zero direction.
    /// </summary>
    public static Quaternion LookRotation(Vector3 direction) => LookRotation(direction, Vector3.UnitY);

    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        var forward = Normalized(direction);
        if (forward == Vector3.Zero)
            return Quaternion.Identity;
        var right = Normalized(Vector3.Cross(up, forward));
        if (right == Vector3.Zero)
            return FromTo(Vector3.UnitZ, forward);
        var upAxis = Vector3.Cross(forward, right);
        return Valid(
            Quaternion.CreateFromRotationMatrix(
                Matrix4x4.Create(new(right, 0), new(upAxis, 0), new(forward, 0), Vector4.UnitW)
            )
        );
    }

    /// <summary>The shortest rotation from one direction to another; the identity if either is zero.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        var (a, b) = (Normalized(from), Normalized(to));
        if (a == Vector3.Zero || b == Vector3.Zero)
            return Quaternion.Identity;
        var dot = Vector3.Dot(a, b);
        if (dot < -0.999999f)
        {
            var axis = Vector3.Cross(Vector3.UnitX, a);
            if (axis.LengthSquared() < 1e-6f)
                axis = Vector3.Cross(Vector3.UnitY, a);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
        }
        return Valid(new Quaternion(Vector3.Cross(a, b), 1 + dot));
    }

    /// <summary>Degrees between two directions; 0 when either is zero.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        var length = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return length < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / length, -1, 1)) * Rad2Deg;
    }

    public static float Angle(Quaternion a, Quaternion b)
    {
        var dot = Math.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : MathF.Acos(dot) * 2 * Rad2Deg;
    }

    /// <summary>Rotates toward a target by at most the given degrees.</summary>
    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float degrees)
    {
        var angle = Angle(from, to);
        return angle == 0 ? to : Quaternion.Slerp(from, to, Math.Clamp(degrees / angle, 0, 1));
    }

    /// <summary>Interpolates direction along an arc and length along a line; t is clamped.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        if (Near(from, Vector3.Zero) || Near(to, Vector3.Zero))
            return Vector3.Lerp(from, to, t);
        var rotation = Quaternion.Slerp(Quaternion.Identity, FromTo(from, to), t);
        return Vector3.Transform(Normalized(from), rotation) * Lerp(from.Length(), to.Length(), t);
    }

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float distance)
    {
        var offset = to - from;
        var length = offset.Length();
        return length <= distance || length == 0 ? to : from + offset * (distance / length);
    }

    /// <summary>
    /// Approaches a target like a critically damped spring, in roughly the smooth time and without overshooting.
    /// </summary>
    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float seconds)
    {
        if (seconds <= 0)
            return from;
        var omega = 2 / Math.Max(0.0001f, smoothTime);
        var x = omega * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var offset = from - to;
        var impulse = (velocity + offset * omega) * seconds;
        velocity = (velocity - impulse * omega) * decay;
        var next = to + (offset + impulse) * decay;
        if (Vector3.Dot(to - from, next - to) <= 0)
            return next;
        velocity = Vector3.Zero;
        return to;
    }

    public static float SmoothDamp(float from, float to, ref float velocity, float smoothTime, float seconds)
    {
        var speed = new Vector3(velocity, 0, 0);
        var next = SmoothDamp(new Vector3(from, 0, 0), new Vector3(to, 0, 0), ref speed, smoothTime, seconds);
        velocity = speed.X;
        return next.X;
    }

    public static float MoveTowards(float from, float to, float distance) =>
        MathF.Abs(to - from) <= distance ? to : from + MathF.Sign(to - from) * distance;

    /// <summary>Linear interpolation with t clamped to 0..1.</summary>
    public static float Lerp(float from, float to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    /// <summary>The value's fraction of the range, clamped to 0..1; 0 for an empty range.</summary>
    public static float InverseLerp(float from, float to, float value) =>
        from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>Wraps the value into the range from 0 to length.</summary>
    public static float Repeat(float value, float length) =>
        length <= 0 ? 0 : Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>The shortest difference between two angles, -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var delta = (to - from) % 360;
        return delta switch
        {
            > 180 => delta - 360,
            <= -180 => delta + 360,
            _ => delta,
        };
    }
}
