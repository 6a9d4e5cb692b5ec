namespace Vantor;

/// <summary>How a declared variable is made and put into a blackboard.</summary>
[Flags]
public enum VariableCreateOptions
{
    /// <summary>Filled by somebody else: the variable starts with its type's default.</summary>
    Global = 2,

    /// <summary>As <see cref="Global"/>.</summary>
    Runtime = 4,

    /// <summary>A missing key is fine.</summary>
    Ignorable = 8,

    /// <summary>Every write goes through the change delegators, the first one included.</summary>
    AllMustBeDelegated = 16,

    /// <summary>A variable that is there already takes the initial value.</summary>
    CanOverrideWhenExists = 32,

    /// <summary>For checks of content.</summary>
    MustHaveInitialValue = 64,
}
