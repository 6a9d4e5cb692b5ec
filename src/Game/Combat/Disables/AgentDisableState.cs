namespace Game;

/// <summary>Runs the character's active disable as a pooled main, and frees the character when that main is done.</summary>
public sealed class AgentDisableState : MonoStateComponent
{
    private readonly Action<IMainBehaviour> _onFinished;
    private readonly Action<IMainBehaviour> _onCancelled;
    private OrdynDisableReceiverDataSet _disableReceiverData;

    /// <summary>Null once the disable has finished or was cancelled.</summary>
    private OrdynGeneralAbilityDataSet? _abilityDataCurrent;
    private (SceneObject? Template, long Frame) _started;

    public AgentDisableState() => (_onFinished, _onCancelled) = (_ => OnFinished(), _ => Release());

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _disableReceiverData = Main.GetDataSet<OrdynDisableReceiverDataSet>();
        this.Subscribe(
            _disableReceiverData,
            (d, h) => d.onDisableMustBegin += h,
            (d, h) => d.onDisableMustBegin -= h,
            (AgentDisableState s, IMainBehaviour _, SceneObject template) => s.OnMustBegin(template)
        );
        StartActiveDisable();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Release()?.RequestCancelAbility();
        // Otherwise a pooled character would come back disabled.
        if (!Main.IsRunning)
            _disableReceiverData.ActiveDisablePrefab = null;
    }

    /// <summary>A character destroyed while running exits no state, and its disable would never return to the pool.</summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (Release() is { Main.SceneObject.IsDestroyPending: false } disable)
            disable.RequestCancelAbility();
    }

    private void OnMustBegin(SceneObject template)
    {
        // The assignment that entered this state also raises its event afterward; don't start the same disable twice.
        if (_abilityDataCurrent is not null && _started == (template, Time.FrameCount))
            return;
        Release()?.RequestCancelAbility();
        StartActiveDisable();
    }

    private void StartActiveDisable()
    {
        if (_disableReceiverData.ActiveDisablePrefab is not { } template)
            return;
        _started = (template, Time.FrameCount);
        // Bodies have no friction, and no movement state runs to brake them.
        if (Main.TryGetDataSet<OrdynMovementDataSet>()?.Rigidbody is { } body)
            body.Velocity *= Vector3.UnitY;
        var disable = Main.GOPool!.Retrieve(template)!.GetComponent<IMainBehaviour>()!;
        disable.InitializeIfNot();
        _abilityDataCurrent = disable.GetDataSet<OrdynGeneralAbilityDataSet>();
        _abilityDataCurrent.AbilityUser = Main;
        _abilityDataCurrent.onAbilityFinished += _onFinished;
        _abilityDataCurrent.onAbilityCancelled += _onCancelled;
        // A main that is stopped by its own states or by the end of the level raises no finish event.
        disable.onMainStop += _onFinished;
        _abilityDataCurrent.CheckoutAbilityBeginning();
        if (disable.TryGetDataSet<VantMainUsedMainDataSet>() is { } use)
            use.BeginUse(Main);
        else
            disable.BeginIfNot();
    }

    private void OnFinished()
    {
        if (Release() is not null)
            _disableReceiverData.ActiveDisablePrefab = null;
    }

    /// <summary>Stops listening to the running disable and returns its data.</summary>
    private OrdynGeneralAbilityDataSet? Release()
    {
        if (_abilityDataCurrent is not { } disable)
            return null;
        _abilityDataCurrent = null;
        disable.onAbilityFinished -= _onFinished;
        disable.onAbilityCancelled -= _onCancelled;
        disable.Main.onMainStop -= _onFinished;
        return disable;
    }
}
