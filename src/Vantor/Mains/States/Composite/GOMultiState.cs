/*
 * Collects the other states on its object once during initialization and hands them to
 * ChildStates, which enters, counts and exits them as a group.
 */
namespace Vantor;

/// <summary>Runs all other states on its object in parallel and finishes when all have finished.</summary>
public class GOMultiState : InitializedMonoStateComponent, IComposite
{
    private readonly List<IActorState> _states = [];
    private readonly ChildStates _children;

    public GOMultiState() => _children = new(FinishIfNot);

    public override string Description => "Runs all states on this object.";

    IEnumerable<IComposite> IComposite.ImplicitChildren =>
        SceneObject.StatesFor<IActorState>(this).OfType<IComposite>();

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        // The list is filled here and not on enter, so a state added to the object later does not
        // take part.
        _states.AddRange(SceneObject.StatesFor<IActorState>(this));
        foreach (var state in _states)
            state.TryInitializeIfInitializedSubState(pool);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _children.Enter(_states, Main, null);
        // Covers children that finished while entering, whose event was not yet subscribed. With
        // no other states on the object, 0 of 0 have finished and this state finishes at once.
        _children.FinishIfDone();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _children.Exit();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            _children.UpdateData(main);
    }
}
