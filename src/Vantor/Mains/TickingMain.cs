namespace Vantor;

/// <summary>A main with an initialize state and a running state, which forwards ticks while it runs.</summary>
public abstract class TickingMain : CustomMainBehaviour, ILateTickRelay, IFrameTick, IStepTick, IAfterFrameTick
{
    /// <summary>Initializes and begins automatically on start.</summary>
    [Serialized]
    private bool _beginOnStart;

    /// <summary>The main's initial tags, by which filters and rules select it.</summary>
    [Serialized]
    private List<GenericKey> _tagList = [];

    /// <summary>Entered and immediately exited when the main initializes.</summary>
    [Serialized]
    private MonoStateComponent? _initialize;

    /// <summary>Entered on begin and exited on stop.</summary>
    [Serialized]
    private MonoStateComponent? _running;

    private readonly TickHandlers _ticks = new();

    TickHandlers ITickRelay.Ticks => _ticks;

    public void FrameTick() => TickIfRunning(_ticks.Update);

    public void StepTick() => TickIfRunning(_ticks.FixedUpdate);

    public void AfterFrameTick() => TickIfRunning(_ticks.LateUpdate);

    protected override HashSet<string> OnCreateTagSet()
    {
        var tags = base.OnCreateTagSet();
        foreach (var key in _tagList)
            tags.Add(key.ID);
        return tags;
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (!Alive(_initialize))
            return;
        _initialize.InitializeFor(this);
        _initialize.CheckoutInstant(this);
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        if (!Alive(_running))
            return;
        _running.InitializeFor(this);
        _running.CheckoutEnter(this);
    }

    protected override void OnStop()
    {
        base.OnStop();
        if (Alive(_running))
            _running.CheckoutExit();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (!_beginOnStart)
            return;
        InitializeIfNot();
        BeginIfNot();
    }

    private void TickIfRunning(CallbackList<Action> handlers)
    {
        if (IsRunning)
            handlers.RaiseTick(this);
    }
}
