namespace Vantor;

/// <summary>Selects a main relative to the context main.</summary>
public enum DataSetAddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,

    /// <summary>Selects the global data sets instead of a main.</summary>
    Global,
    UserOfUser,
    FinalUser,
    FromGroupFirstMember,
}

/// <summary>A subset of <see cref="DataSetAddressType"/>.</summary>
public enum AddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,
    Global,
    Transient,
}
