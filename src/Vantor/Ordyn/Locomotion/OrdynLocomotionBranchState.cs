namespace Vantor;

/// <summary>Branches on the tag that marks a character as airborne.</summary>
public sealed class OrdynLocomotionBranchState : BranchMonoStateComponent
{
    [Serialized]
    private GenericKey _airborneTag;

    [Serialized]
    private StateField _groundedState = new();

    [Serialized]
    private StateField _airborneState = new();

    protected override IActorState InitialState =>
        (Main.ContainsTag(_airborneTag.ID) ? _airborneState : _groundedState).State;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _groundedState.InitializeIfNeedsInitialize(pool);
        _airborneState.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            Main,
            (d, h) => d.onTagsChanged += h,
            (d, h) => d.onTagsChanged -= h,
            (OrdynLocomotionBranchState s, IMainBehaviour _, string tag) => s.OnTagChanged(tag)
        );
    }

    private void OnTagChanged(string tag)
    {
        if (tag == _airborneTag.ID)
            SwitchStateIfNotEntered(InitialState);
    }
}
