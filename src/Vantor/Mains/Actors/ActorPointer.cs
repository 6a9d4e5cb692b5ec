namespace Vantor;

/// <summary>References an actor that is on another object.</summary>
public sealed class ActorPointer : Component, IReferencePointer<IActor>
{
    [Serialized]
    private Data _safeData;

    public IActor? Actor => _safeData.Actor;

    public IActor? Pointed => Actor;

    /// <summary>Returns the last actor in the chain of owners.</summary>
    public IActor? GetFinal() => Actor is { } actor ? Chain.Last(actor, OwnerOf) : null;

    private static IActor? OwnerOf(IActor actor) => actor is Actor { RelationObject: null } ? null : actor.OwnerActor;

    public record struct Data
    {
        [Serialized]
        public Actor? Actor;
    }
}
