namespace Vantor;

/// <summary>
/// A unit of behavior that an owner enters and exits for a main. A state never exits itself; it only reports that it
/// has finished.
/// </summary>
public interface IActorState : ICastableInterface
{
    string Name { get; }

    /// <summary>The main passed to the most recent enter.</summary>
    IMainBehaviour Main { get; }

    bool IsRunning { get; }

    bool IsFinished { get; }

    /// <summary>True for asset states: owners enter a pooled clone, never the asset itself.</summary>
    bool IsPoolableScriptableObject { get; }

    /// <summary>
    /// Enters the state. Check <see cref="IsFinished"/> afterward, because a state may finish during the call.
    /// </summary>
    void CheckoutEnter(IMainBehaviour? actor);

    void CheckoutExit();

    /// <summary>Enters and immediately exits the state.</summary>
    void CheckoutInstant(IMainBehaviour? main);

    /// <summary>
    /// The identity to compare states by: the original asset for a clone, otherwise the state itself.
    /// </summary>
    IActorState RealReference { get; }

    event Action<IActorState> onStateFinish;

    /// <summary>
    /// Returns a pooled instance if this state is an asset or part of a template, otherwise the state itself.
    /// </summary>
    IActorState GetPluggableInstance(IScriptableObjectPool? pool, ISceneObjectPoolKeeper? goPool);

    void UpdateDataRecursively(IMainBehaviour? main);

    /// <summary>Returns this instance to its pool if it came from <see cref="GetPluggableInstance"/>.</summary>
    void HandleIfPluggableInstance();
}
