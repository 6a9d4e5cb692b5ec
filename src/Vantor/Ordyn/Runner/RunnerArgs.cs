namespace Vantor;

/// <summary>Asks a runner to start a main.</summary>
/// <param name="RequestID">Names the requester; becomes the event ID of the start.</param>
/// <param name="MainID">The pool ID of the template, shared by all its instances.</param>
/// <param name="Prefab">A template, or a scene object that is used directly.</param>
public record struct DMRRequestStartSendArgs(
    string RequestID,
    string MainID,
    SceneObject Prefab,
    bool DoNotParentToUser = false,
    List<RelationKey>? UserToUsedRelations = null,
    List<RelationKey>? UsedToUserRelations = null
);

/// <summary>Asks a runner to cancel a main.</summary>
/// <param name="MainIndex">Position among the running instances of that ID, oldest first.</param>
public record struct DMRRequestCancelSendArgs(string RequestID, string MainID, int MainIndex = 0);

public record struct DMREventArgs(string EventID, string DMRType, string MainID, IMainBehaviour Instance);

/// <summary>A start about to happen; a listener vetoes it by setting the delegate object to false.</summary>
public record struct DMRValidateArgs(
    string DMRType,
    string MainID,
    SceneObject Prefab,
    OrdynDelegateObject<bool> DelegateObject
);
