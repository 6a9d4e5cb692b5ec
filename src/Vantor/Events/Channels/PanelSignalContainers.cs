namespace Vantor;

/// <summary>A channel that logs each raise while panel signal debugging is enabled.</summary>
public abstract class PanelSignalContainer<T1, TEventSignal> : EventSignalContainer<T1, TEventSignal>
    where TEventSignal : EventSignal<T1>, new()
{
    public override void Raise(T1 arg)
    {
        if (DebugOptions.CanPanelSignalsDebug)
            Log.Info(Describe(arg));
        base.Raise(arg);
    }

    protected abstract string Describe(T1 arg);
}

public sealed class PanelCommandSignalContainer : PanelSignalContainer<PanelCommandArg, PanelCommandSignal>
{
    protected override string Describe(PanelCommandArg arg) => $"PANEL COMMAND : {Name} - Panel Key = {arg.PanelKey}";
}

public sealed class PanelEventSignalContainer : PanelSignalContainer<PanelEventArg, PanelEventSignal>
{
    protected override string Describe(PanelEventArg arg) =>
        $"PANEL EVENT : {Name} - Panel Key = {arg.PanelKey} - Actor = {arg.Actor}";
}

public sealed class PanelRequestSignalContainer : PanelSignalContainer<PanelRequestArg, PanelRequestSignal>
{
    protected override string Describe(PanelRequestArg arg) =>
        $"PANEL REQUEST : {Name} - Panel Key = {arg.PanelKey}"
        + $" - WaitForOtherPanelDisappear = {arg.WaitForOtherPanelDisappear}"
        + $" - OtherClosesImmediately = {arg.OtherClosesImmediately}";
}
