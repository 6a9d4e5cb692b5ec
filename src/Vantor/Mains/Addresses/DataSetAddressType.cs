namespace Vantor;

/// <summary>Which main a field means, seen from its context main.</summary>
public enum DataSetAddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,

    /// <summary>No main: the data sets that belong to everybody.</summary>
    Global,
    UserOfUser,
    FinalUser,
    FromGroupFirstMember,
}

/// <summary>The short form of <see cref="DataSetAddressType"/>.</summary>
public enum AddressType
{
    Context,
    ContextUser,
    ContextRelative,
    ContextUserRelative,
    Global,
    Transient,
}
