/*
 * Resolves a main from the address type and the optional relation stack, starting at the given
 * main, and counts an address that resolves to nothing as not having the tag.
 */
namespace Vantor;

/// <summary>Checks whether the main at an address has a tag.</summary>
public record struct VantTagChecker
{
    [Serialized]
    private GenericKey _checkedTag;

    [Serialized]
    private AddressType _addressType;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    public readonly IMainBehaviour? GetAddressMain(IMainBehaviour selfMain) =>
        MainAddress.Find(selfMain, _addressType, _relationStack);

    public readonly bool ContainsTag(IMainBehaviour selfMain) =>
        GetAddressMain(selfMain)?.ContainsTag(_checkedTag.ID) ?? false;
}
