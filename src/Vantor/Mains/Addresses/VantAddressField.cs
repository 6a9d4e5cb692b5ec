namespace Vantor;

/// <summary>The address of a main, relative to another main.</summary>
public record struct VantAddressField
{
    [Serialized]
    private AddressType _addressType;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    public readonly IMainBehaviour? GetAddressMain(IMainBehaviour selfMain) =>
        MainAddress.Find(selfMain, _addressType, _relationStack);
}
