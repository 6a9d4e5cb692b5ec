/*
 * Turns the single-choice address of a return event into exactly one flag, so that Targets yields
 * at most one target and Raise has one result to return.
 */
namespace Vantor;

/// <summary>A field for an event with a return value, which addresses exactly one table.</summary>
public abstract class BaseOrdynReturnEventField<TRegistry, TCallback> : KeyedEventField<TRegistry, TCallback>
    where TRegistry : KeyedEvents<TRegistry, TCallback>
    where TCallback : Delegate
{
    [Serialized]
    private OrdynReturnEventAddressType _addressType;

    /// <summary>
    /// Makes ContentError compare the registry's last type argument with the key's return type, not
    /// with an argument type.
    /// </summary>
    protected override bool HasReturnValue => true;

    protected override OrdynEventAddressType AuthoredAddress =>
        _addressType switch
        {
            OrdynReturnEventAddressType.ContextUser => OrdynEventAddressType.ContextUser,
            OrdynReturnEventAddressType.ContextRelative => OrdynEventAddressType.ContextRelative,
            OrdynReturnEventAddressType.ContextUserRelative => OrdynEventAddressType.ContextUserRelative,
            OrdynReturnEventAddressType.Global => OrdynEventAddressType.Global,
            _ => OrdynEventAddressType.Context,
        };

    /// <summary>
    /// Resolves the authored address only, without looking at the event key.
    /// </summary>
    public IMainBehaviour? GetAddressMain(IMainBehaviour? selfMain) =>
        OrdynEventConstructs.GetReturnEventAddressMain(selfMain, _addressType, RelationStack);
}
