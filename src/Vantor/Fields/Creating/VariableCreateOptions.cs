namespace Vantor;

/// <summary>Controls how a declared variable is created and installed.</summary>
[Flags]
public enum VariableCreateOptions
{
    /// <summary>The value is supplied elsewhere, so the variable starts with its type's default.</summary>
    Global = 2,

    /// <summary>Same effect as <see cref="Global"/>.</summary>
    Runtime = 4,

    /// <summary>A missing key is not an error.</summary>
    Ignorable = 8,

    /// <summary>Every write, including the first, goes through the change delegators.</summary>
    AllMustBeDelegated = 16,

    /// <summary>An existing variable is overwritten with the initial value.</summary>
    CanOverrideWhenExists = 32,

    /// <summary>Used only for content validation.</summary>
    MustHaveInitialValue = 64,
}
