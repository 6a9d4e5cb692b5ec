/*
 * Checks how boxed values of a type known only at run time are compared. One table of pairs feeds
 * both the boxed comparison for the value's kind and the generic AreEqual, so the two routes must
 * agree on each pair.
 */
namespace Tests;

public sealed class TypeUtilityTests : EngineTest
{
    /// <summary>
    /// The vector rows fix the tolerance from both sides: a difference of 0.000009 is equal,
    /// 0.00001 is not. NaN is unequal even to itself. The quaternion with w = -1 differs from
    /// identity although it describes the same rotation, and the one with w = 0.5 is not even equal
    /// to itself.
    /// </summary>
    public static readonly TheoryData<object, object, bool> Pairs = new()
    {
        { 5, 5, true },
        { 5, 6, false },
        { 0f, -0f, true },
        { float.NaN, float.NaN, false },
        { double.NaN, double.NaN, false },
        { true, true, true },
        { Vector3.Zero, new Vector3(0.000009f, 0, 0), true },
        { Vector3.Zero, new Vector3(0.00001f, 0, 0), false },
        { Vector3.Zero, new Vector3(float.NaN, 0, 0), false },
        { Vector2.Zero, new Vector2(0, 0.000009f), true },
        { Vector2.Zero, new Vector2(0, 0.00001f), false },
        { Vector4.Zero, new Vector4(0, 0, 0, 0.000009f), true },
        { Vector4.Zero, new Vector4(0, 0, 0, 0.00001f), false },
        { Quaternion.Identity, Quaternion.Identity, true },
        { Quaternion.Identity, new Quaternion(0, 0, 0, -1), false },
        { new Quaternion(0, 0, 0, 0.5f), new Quaternion(0, 0, 0, 0.5f), false },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void Numbers_are_compared_exactly_and_vectors_approximately(object a, object b, bool equal)
    {
        var type = a.GetType();
        // A type in the table must be either a number-like type or a vector type, not both and not
        // neither, since this choice selects the comparison below.
        Assert.NotEqual(TypeUtility.IsSingleCalculationType(type), TypeUtility.IsVectorType(type));
        Assert.Equal(
            equal,
            TypeUtility.IsVectorType(type)
                ? TypeUtility.EvaluateVectorEqualityKnownType(a, b, type)
                : TypeUtility.EvaluateNumberEqualityKnownType(a, b, type)
        );
        // The type argument is known only at run time, so the generic method is closed and called
        // through reflection.
        var unboxed = typeof(TypeUtility).GetMethod(nameof(TypeUtility.AreEqual))!.MakeGenericMethod(type);
        Assert.Equal(equal, unboxed.Invoke(null, [a, b]));
    }

    [Fact]
    public void Number_and_vector_equality_return_false_for_other_types()
    {
        Assert.False(TypeUtility.EvaluateNumberEqualityKnownType(5L, 5L, typeof(long)));
        Assert.False(TypeUtility.EvaluateVectorEqualityKnownType("a", "a", typeof(string)));
        // An enum is not numeric here, even though its underlying type is int.
        Assert.False(TypeUtility.IsNumericType(typeof(long)) || TypeUtility.IsNumericType(typeof(DayOfWeek)));
    }
}
