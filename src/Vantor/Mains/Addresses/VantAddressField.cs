namespace Vantor;

/// <summary>Names a main, seen from another one.</summary>
public record struct VantAddressField
{
    [Serialized]
    private AddressType _addressType;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    public readonly IMainBehaviour? GetAddressMain(IMainBehaviour selfMain) =>
        MainAddress.Find(selfMain, _addressType, _relationStack);
}
