namespace Vantor;

/// <summary>Base of effects that appear when a window opens, stay while it is open and disappear after it closes.</summary>
public abstract class BaseOrdynMomentWindowEffectState : MonoStateComponent
{
    [Serialized]
    private OrdynAnimationMomentState _momentState;

    [Serialized]
    private List<string> _windowIDs = [];

    private Subscription? _update;
    private bool _isEffectOnGoing;
    private FXState _effectState;

    public enum FXState
    {
        Appearing,
        Staying,
        Disappearing,
    }

    /// <summary>The window that opened last.</summary>
    public MomentWindow? ActiveWindow { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var id in _windowIDs)
            this.OnWindow(_momentState.GetWindow(id), (s, window) => s.Open(window), (s, _) => s.BeginStopFX());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_isEffectOnGoing)
            FinalizeCurrentFX();
    }

    public void BeginStartFX()
    {
        _effectState = FXState.Appearing;
        if (_isEffectOnGoing)
            return;
        _isEffectOnGoing = true;
        OnBeginStartFX();
        _update = this.OnUpdate(s => s.UpdateFX());
    }

    public void BeginStopFX()
    {
        if (!_isEffectOnGoing)
            return;
        OnBeginStopFX();
        _effectState = FXState.Disappearing;
    }

    public void FinalizeCurrentFX()
    {
        _isEffectOnGoing = false;
        _update?.Release();
        OnFinalizeCurrentFX();
    }

    protected virtual void OnFinalizeCurrentFX() { }

    protected virtual void OnBeginStartFX() { }

    protected virtual void OnBeginStopFX() { }

    protected virtual void UpdateDisappear() { }

    protected virtual bool DecideEffectDisappeared() => true;

    protected virtual void UpdateAppearing() { }

    protected virtual bool DecideEffectAppeared() => true;

    protected virtual void UpdateStaying() { }

    private void Open(MomentWindow window)
    {
        ActiveWindow = window;
        BeginStartFX();
    }

    private void UpdateFX()
    {
        switch (_effectState)
        {
            case FXState.Appearing:
                UpdateAppearing();
                if (DecideEffectAppeared())
                    _effectState = FXState.Staying;
                break;
            case FXState.Staying:
                UpdateStaying();
                break;
            default:
                UpdateDisappear();
                if (DecideEffectDisappeared())
                    FinalizeCurrentFX();
                break;
        }
    }
}
