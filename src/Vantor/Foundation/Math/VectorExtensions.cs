namespace Vantor;

/// <summary>Swizzles, per-component edits and simple checks for vectors.</summary>
public static class VectorExtensions
{
    public static Vector2 WithX(this Vector2 vector, float value) => vector with { X = value };

    public static Vector2 WithY(this Vector2 vector, float value) => vector with { Y = value };

    public static Vector3 WithX(this Vector3 vector, float value) => vector with { X = value };

    public static Vector3 WithY(this Vector3 vector, float value) => vector with { Y = value };

    public static Vector3 WithZ(this Vector3 vector, float value) => vector with { Z = value };

    public static Vector3 With(this Vector3 vector, float? x = null, float? y = null, float? z = null) =>
        new(x ?? vector.X, y ?? vector.Y, z ?? vector.Z);

    public static Vector3 WithAdded(this Vector3 vector, float addedX = 0, float addedY = 0, float addedZ = 0) =>
        vector + new Vector3(addedX, addedY, addedZ);

    public static Vector3 WithMultiplied(this Vector3 vector, float mulX = 1, float mulY = 1, float mulZ = 1) =>
        vector * new Vector3(mulX, mulY, mulZ);

    public static Vector3 WithYAdded(this Vector3 vector, float value) => vector.AddY(value);

    public static Vector3 AddX(this Vector3 vector, float value) => vector with { X = vector.X + value };

    public static Vector3 AddY(this Vector3 vector, float value) => vector with { Y = vector.Y + value };

    public static Vector3 AddZ(this Vector3 vector, float value) => vector with { Z = vector.Z + value };

    public static Vector3 MultipliedBy(this Vector3 vector, float value) => vector * value;

    public static Vector3 MultipliedBy(this Vector2 vector, float value) => new(vector * value, 0);

    public static Vector3 ScaleWith(this Vector3 vector, Vector3 scaler) => vector * scaler;

    public static Vector2 ScaleWith(this Vector2 vector, Vector3 scaler) => vector * scaler.ToVector2ByXY();

    public static Vector2 ToVector2ByXY(this Vector3 vector) => new(vector.X, vector.Y);

    public static Vector2 ToVector2ByXZ(this Vector3 vector) => new(vector.X, vector.Z);

    public static Vector2 ToVector2ByYX(this Vector3 vector) => new(vector.Y, vector.X);

    public static Vector2 ToVector2ByYZ(this Vector3 vector) => new(vector.Y, vector.Z);

    public static Vector2 ToVector2ByZX(this Vector3 vector) => new(vector.Z, vector.X);

    public static Vector2 ToVector2ByZY(this Vector3 vector) => new(vector.Z, vector.Y);

    public static Vector3 ToVector3OnXY(this Vector2 vector) => new(vector.X, vector.Y, 0);

    public static Vector3 ToVector3OnXZ(this Vector2 vector) => new(vector.X, 0, vector.Y);

    public static Vector3 ToVector3OnYX(this Vector2 vector) => new(vector.Y, vector.X, 0);

    public static Vector3 ToVector3OnYZ(this Vector2 vector) => new(0, vector.X, vector.Y);

    public static Vector3 ToVector3OnZX(this Vector2 vector) => new(vector.Y, 0, vector.X);

    public static Vector3 ToVector3OnZY(this Vector2 vector) => new(0, vector.Y, vector.X);

    public static Vector3 SwapYZ(this Vector3 vector) => new(vector.X, vector.Z, vector.Y);

    public static Vector3 SwapXZ(this Vector3 vector) => new(vector.Z, vector.Y, vector.X);

    public static Quaternion ToQuaternion(this Vector3 eulerAngles) => MathUtil.Euler(eulerAngles);

    /// <summary>Converts angles from the range 0 to 360 to the range -180 to 180.</summary>
    public static Vector3 ConvertSignedAngles(this Vector3 eulerAngles)
    {
        return new Vector3(Signed(eulerAngles.X), Signed(eulerAngles.Y), Signed(eulerAngles.Z));

        static float Signed(float angle) => angle > 180 ? angle - 360 : angle;
    }

    public static bool IsZero(this Vector3 vector) => vector == Vector3.Zero;

    /// <summary>Infinite components count as valid.</summary>
    public static bool ValidAndNotZero(this Vector3 vector) =>
        !float.IsNaN(vector.X) && !float.IsNaN(vector.Y) && !float.IsNaN(vector.Z) && vector.Length() != 0;

    /// <summary>X is inclusive, Y is exclusive.</summary>
    public static bool ContainsInBetween(this (int X, int Y) range, int value) => range.X <= value && value < range.Y;

    /// <summary>Both bounds are exclusive.</summary>
    public static bool ContainsInBetween(this Vector2 range, int value) => range.X < value && value < range.Y;

    public static float GetRandomFloat(this Vector2 range) => Rng.Range(range.X, range.Y);
}
