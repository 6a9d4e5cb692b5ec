namespace Vantor;

/// <summary>Extensions for transform matrices. Setters return a new matrix.</summary>
public static class KMatrixExtensions
{
    public static Matrix4x4 GetTransformMatrix(this Transform transform) => transform.ToWorld;

    public static Matrix4x4 SetPositionGet(this Matrix4x4 matrix4X4, Vector3 pos)
    {
        matrix4X4.Translation = pos;
        return matrix4X4;
    }

    public static Matrix4x4 SetQuaternionGet(this Matrix4x4 matrix4X4, Quaternion quaternion) =>
        Compose(matrix4X4.ExtractPosition(), quaternion, matrix4X4.ExtractScale());

    public static Matrix4x4 SetEulerGet(this Matrix4x4 matrix4X4, Vector3 euler) =>
        matrix4X4.SetQuaternionGet(MathUtil.Euler(euler));

    public static Vector3 ExtractPosition(this Matrix4x4 matrix) => matrix.Translation;

    public static Vector3 ExtractScale(this Matrix4x4 matrix) =>
        new(
            new Vector4(matrix.M11, matrix.M12, matrix.M13, matrix.M14).Length(),
            new Vector4(matrix.M21, matrix.M22, matrix.M23, matrix.M24).Length(),
            new Vector4(matrix.M31, matrix.M32, matrix.M33, matrix.M34).Length()
        );

    public static Quaternion ExtractRotation(this Matrix4x4 matrix) =>
        MathUtil.LookRotation(
            new Vector3(matrix.M31, matrix.M32, matrix.M33),
            new Vector3(matrix.M21, matrix.M22, matrix.M23)
        );

    private static Matrix4x4 Compose(Vector3 position, Quaternion rotation, Vector3 scale) =>
        Matrix4x4.CreateScale(scale)
        * Matrix4x4.CreateFromQuaternion(MathUtil.Valid(rotation))
        * Matrix4x4.CreateTranslation(position);
}
