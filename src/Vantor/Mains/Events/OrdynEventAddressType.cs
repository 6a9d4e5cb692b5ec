namespace Vantor;

/// <summary>Whose events a field means, seen from the main that uses it: any combination.</summary>
[Flags]
public enum OrdynEventAddressType
{
    OnlyContext = 0,
    Context = 1,

    /// <summary>The main that uses the context main.</summary>
    ContextUser = 2,

    /// <summary>The main at the end of the relation path.</summary>
    ContextRelative = 4,
    ContextUserRelative = 8,
    Global = 16,

    /// <summary>Only events with one argument know groups.</summary>
    FromGroupFirstMember = 32,
    ToAllGroupMembers = 64,
}

/// <summary>Whom a field asks: always one.</summary>
public enum OrdynReturnEventAddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,
    Global,

    /// <summary>The context main: a question names no group.</summary>
    FromGroupFirstMember,
}

/// <summary>What a component wants with an event.</summary>
public enum OrdynEventIntent
{
    Must = 0,
    Raise = 1,
    Listen = 2,
    Optional = 4,
}
