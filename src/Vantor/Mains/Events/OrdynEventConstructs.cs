/*
 * Turns the address type of a return event into one main by way of MainAddress.
 */
namespace Vantor;

/// <summary>Resolves the mains that event fields address.</summary>
public static class OrdynEventConstructs
{
    /// <summary>
    /// ContextUserRelative steps to the user first and follows the stack from there. Context,
    /// Global and FromGroupFirstMember give the context itself.
    /// </summary>
    public static IMainBehaviour? GetReturnEventAddressMain(
        IMainBehaviour? context,
        OrdynReturnEventAddressType addressType,
        VantAssetRelationStack? stack
    ) =>
        addressType switch
        {
            OrdynReturnEventAddressType.ContextUser => MainAddress.User(context),
            OrdynReturnEventAddressType.ContextUserRelative => MainAddress.Relative(MainAddress.User(context), stack),
            OrdynReturnEventAddressType.ContextRelative => MainAddress.Relative(context, stack),
            _ => context,
        };
}
