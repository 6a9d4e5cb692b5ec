namespace Vantor;

/// <summary>The span of an animation between two moments, such as the active frames of a swing.</summary>
public sealed class MomentWindow
{
    [Serialized]
    private string _windowID = "";

    [Serialized]
    private string _startMomentID = "";

    [Serialized]
    private string _endMomentID = "";

    /// <summary>The update group that raises <see cref="whileWindowUpdate"/>.</summary>
    [Serialized]
    private ConfiguredUpdateField _updateWhileWindow = new();

    private readonly Action<AnimPlayMoment> _open;
    private readonly Action<AnimPlayMoment> _close;
    private readonly Action _update;
    private IAnimationMomentHandler? _momentState;

    public MomentWindow() => (_open, _close, _update) = (Open, Close, () => whileWindowUpdate?.Invoke(this));

    public event Action<MomentWindow>? onStartMoment;
    public event Action<MomentWindow>? whileWindowUpdate;
    public event Action<MomentWindow>? onEndMoment;

    public string WindowID => _windowID;

    public string StartMomentID => _startMomentID;

    public string EndMomentID => _endMomentID;

    public AnimPlayMoment StartMoment { get; private set; }

    public AnimPlayMoment EndMoment { get; private set; }

    public void Register(IAnimationMomentHandler momentState)
    {
        (StartMoment, EndMoment) = (momentState.GetMoment(_startMomentID), momentState.GetMoment(_endMomentID));
        _momentState = momentState;
        StartMoment.onMomentPassed += _open;
        EndMoment.onMomentPassed += _close;
    }

    public void Unregister()
    {
        if (_momentState is null)
            return;
        StartMoment.onMomentPassed -= _open;
        EndMoment.onMomentPassed -= _close;
        _updateWhileWindow.UnregisterUpdate(_momentState, _update);
    }

    /// <summary>Not clamped: below 0 before the window, 1 or more after it.</summary>
    public float CalculateAndGetWindowPercentage() =>
        VMath.GetPercentage((float)StartMoment.Moment, (float)EndMoment.Moment, (float)_momentState!.NormalizedTime);

    public bool IsInsideWindow() => CalculateAndGetWindowPercentage() is >= 0 and < 1;

    private void Open(AnimPlayMoment moment)
    {
        // Registered first, so that a listener that ends the animation also removes the update.
        _updateWhileWindow.RegisterUpdate(_momentState, _update);
        onStartMoment?.Invoke(this);
    }

    private void Close(AnimPlayMoment moment)
    {
        onEndMoment?.Invoke(this);
        _updateWhileWindow.UnregisterUpdate(_momentState, _update);
    }
}
