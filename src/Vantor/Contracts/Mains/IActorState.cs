namespace Vantor;

/// <summary>A piece of behaviour that its owner enters for a main and leaves again. A state never leaves itself, it finishes.</summary>
public interface IActorState : ICastableInterface
{
    string Name { get; }

    /// <summary>The main it was last entered with.</summary>
    IMainBehaviour Main { get; }

    bool IsRunning { get; }

    bool IsFinished { get; }

    /// <summary>An asset: owners enter a copy from the asset pool, never the asset itself.</summary>
    bool IsPoolableScriptableObject { get; }

    /// <summary>Read <see cref="IsFinished"/> afterwards: a state may finish inside its own enter.</summary>
    void CheckoutEnter(IMainBehaviour? actor);

    void CheckoutExit();

    /// <summary>Enters and leaves at once.</summary>
    void CheckoutInstant(IMainBehaviour? main);

    /// <summary>What stands for the state in comparisons: for a copy, its asset.</summary>
    IActorState RealReference { get; }

    event Action<IActorState> onStateFinish;

    /// <summary>The state to use when this one is part of a template.</summary>
    IActorState GetPluggableInstance(IScriptableObjectPool? pool, ISceneObjectPoolKeeper? goPool);

    void UpdateDataRecursively(IMainBehaviour? main);

    /// <summary>Gives back what <see cref="GetPluggableInstance"/> handed out.</summary>
    void HandleIfPluggableInstance();
}
