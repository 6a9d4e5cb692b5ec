/*
 * Builds both requests from one request ID and the template's PoolID, so a cancel names the same
 * main ID as the start before it.
 */
namespace Vantor;

/// <summary>Sends start and cancel requests to the runner that is subscribed at its events' address.</summary>
public sealed class DMRPrefabRequester
{
    [Serialized]
    private OrdynReturnEventField<DMRRequestStartSendArgs, bool> _requestStartMain = new();

    [Serialized]
    private OrdynReturnEventField<DMRRequestCancelSendArgs, bool> _requestStopMain = new();

    [Serialized]
    private string _requestID = "ENTER_WHO_WANTS_THIS_TO_HAPPEN";

    [Serialized]
    private List<RelationKey> _usedToUserRelations = [];

    [Serialized]
    private List<RelationKey> _userToUsedRelations = [];

    /// <summary>
    /// The false leaves DoNotParentToUser off, so the runner moves the started main under its user.
    /// User-to-used relations go before used-to-user ones.
    /// </summary>
    public void RequestStart(IMainBehaviour selfMain, SceneObject prefab) =>
        _requestStartMain.Raise(
            selfMain,
            new(_requestID, prefab.PoolID(), prefab, false, _userToUsedRelations, _usedToUserRelations)
        );

    public void RequestCancel(IMainBehaviour selfMain, SceneObject prefab) =>
        _requestStopMain.Raise(selfMain, new(_requestID, prefab.PoolID()));
}
