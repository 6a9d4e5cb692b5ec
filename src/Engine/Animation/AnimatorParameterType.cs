/*
 * Names four kinds of animator parameter by explicit, non-consecutive numbers.
 */
namespace Engine;

public enum AnimatorParameterType
{
    Float = 1,
    Int = 3,
    Bool = 4,
    Trigger = 9,
}
