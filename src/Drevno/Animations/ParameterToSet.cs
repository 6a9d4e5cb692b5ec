namespace Drevno;

/// <param name="BoolSetValue">For bools, and for triggers, which false resets.</param>
/// <param name="FloatSetValue">For floats, and for integers, which it is truncated to.</param>
public readonly record struct SetParameter(UpdateTime UpdateTime, bool BoolSetValue = false, float FloatSetValue = 0);

/// <summary>The values to assign to one animator parameter, each with its trigger moment.</summary>
public readonly record struct ParameterToSet(AnimatorParameterType ParameterType, string Name, SetParameter[] SetValues)
{
    /// <summary>Writes all values at once, whatever their moments; the last one wins.</summary>
    public static void SetAnimatorParameter(Animator animator, ParameterToSet extraParameter)
    {
        foreach (var value in extraParameter.SetValues)
            extraParameter.Write(animator, value);
    }

    internal void Write(Animator animator, SetParameter value)
    {
        if (ParameterType == AnimatorParameterType.Float)
            animator.SetFloat(Name, value.FloatSetValue);
        else if (ParameterType == AnimatorParameterType.Bool)
            animator.SetBool(Name, value.BoolSetValue);
        else if (ParameterType != AnimatorParameterType.Trigger)
            animator.SetInteger(Name, (int)value.FloatSetValue);
        else if (value.BoolSetValue)
            animator.SetTrigger(Name);
        else
            animator.ResetTrigger(Name);
    }
}
