namespace Vantor;

/// <summary>Selects the tables of an event field, relative to the calling main. Flags can be combined.</summary>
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

    /// <summary>Groups are supported only by events with one argument.</summary>
    FromGroupFirstMember = 32,
    ToAllGroupMembers = 64,
}

/// <summary>Selects the single table of an event with a return value.</summary>
public enum OrdynReturnEventAddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,
    Global,

    /// <summary>Resolves to the context main, because these fields have no group key.</summary>
    FromGroupFirstMember,
}

/// <summary>How a component uses an event.</summary>
public enum OrdynEventIntent
{
    Must = 0,
    Raise = 1,
    Listen = 2,
    Optional = 4,
}
