namespace Vantor.Flowix;

[GraphInfo("Get Actor", "Vantor/Actor", Description = "Gets actor by special extension method")]
public sealed class GetActor() : LookupNode<SceneObject, IActor>("SceneObject", "Actor", target => target.GetActor());

[GraphInfo("ActorGroup - Count", "Vantor/Actor")]
public sealed class ActorGroupActorCount() : LookupNode<ActorGroup, int>("Actor Group", "Count", group => group.Count);
