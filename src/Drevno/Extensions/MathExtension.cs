namespace Drevno;

public static class MathExtension
{
    /// <summary>Maps linearly from one range to another, without clamping. A result that is not finite is logged and returned.</summary>
    public static float ReMap(this float value, float start1, float stop1, float start2, float stop2)
    {
        var result = (value - start1) / (stop1 - start1) * (stop2 - start2) + start2;
        if (!float.IsFinite(result))
            Log.Error(float.IsNaN(result) ? "NaN (not a number) warning" : "infinity warning");
        return result;
    }

    /// <summary>0 when the whole is 0.</summary>
    internal static float FractionOf(this float part, float whole) => MathUtil.Finite(part / whole, 0);
}
