namespace Game;

/// <summary>Runs the main's dying check, and switches to the new one when it is replaced.</summary>
public sealed class LivingDyingCheckState : MonoStateComponent
{
    private readonly Action<IMainBehaviour, MonoStateComponent?, MonoStateComponent?> _swap;
    private readonly Action<IActorState> _finish;
    private OrdynLivingDataSet _livingData;

    public LivingDyingCheckState() => (_swap, _finish) = (Swap, _ => FinishIfNot());

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _livingData = Main.GetDataSet<OrdynLivingDataSet>();
        _livingData.onDyingCheckChanged += _swap;
        Begin(_livingData.DyingCheck);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _livingData.onDyingCheckChanged -= _swap;
        End(_livingData.DyingCheck);
    }

    private void Swap(IMainBehaviour main, MonoStateComponent? old, MonoStateComponent? now)
    {
        if (old is { IsRunning: false })
            return;
        End(old);
        Begin(now);
    }

    private void Begin(MonoStateComponent? check)
    {
        if (!Alive(check))
            return;
        check.InitializeFor(Main);
        check.onStateFinish += _finish;
        check.CheckoutIf(Main, true);
    }

    private void End(MonoStateComponent? check)
    {
        if (!Alive(check))
            return;
        check.CheckoutIf(Main, false);
        check.onStateFinish -= _finish;
    }
}
