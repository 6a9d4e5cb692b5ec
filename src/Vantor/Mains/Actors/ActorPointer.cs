namespace Vantor;

/// <summary>Lets an object stand for an actor that is somewhere else.</summary>
public sealed class ActorPointer : Component, IReferencePointer<IActor>
{
    [Serialized]
    private Data _safeData;

    public IActor? Actor => _safeData.Actor;

    public IActor? Pointed => Actor;

    /// <summary>The last owner on the way from actor to owning actor.</summary>
    public IActor? GetFinal() => Actor is { } actor ? Chain.Last(actor, OwnerOf) : null;

    private static IActor? OwnerOf(IActor actor) => actor is Actor { RelationObject: null } ? null : actor.OwnerActor;

    public record struct Data
    {
        [Serialized]
        public Actor? Actor;
    }
}
