namespace Vantor;

/// <summary>A main with its own blackboard, relations and running states.</summary>
public interface IActor : IMainBehaviour, IVariableBlackboardOwner, IRelationObject
{
    GOPoolMember? PoolMember { get; }

    /// <summary>True while <see cref="Finish"/> runs.</summary>
    bool IsFinishing { get; }

    void Begin();

    void Stop();

    /// <summary>Stops and deinitializes the actor; it can be initialized again.</summary>
    void Finish();

    event Action<IActor> onActorDestroyed;

    event Action<IActor> onActorStopped;

    event Action<IActor> onActorBegin;
}
