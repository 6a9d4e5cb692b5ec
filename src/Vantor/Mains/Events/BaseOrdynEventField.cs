namespace Vantor;

/// <summary>An event field that can address several tables at once.</summary>
public abstract class BaseOrdynEventField<TRegistry, TCallback> : KeyedEventField<TRegistry, TCallback>
    where TRegistry : KeyedEvents<TRegistry, TCallback>
    where TCallback : Delegate
{
    [Serialized]
    private OrdynEventAddressType _addressType;

    protected override OrdynEventAddressType AuthoredAddress =>
        _addressType == OrdynEventAddressType.OnlyContext ? OrdynEventAddressType.Context : _addressType;
}
