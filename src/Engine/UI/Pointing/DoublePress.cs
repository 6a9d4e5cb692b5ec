namespace Engine;

/// <summary>Keeps the second press of a double press from acting on a control that the first one brought up.</summary>
internal sealed class DoublePress
{
    /// <summary>Seconds of real time after a press in which the next one acts only on the same control.</summary>
    private const float Duration = 0.4f;

    /// <summary>What was pressed last; null once anything can be pressed.</summary>
    private object? _pressed;

    private float _timeLeft;

    public void Tick()
    {
        // A press that waited for a long frame to end was made before the player saw what the frame changed.
        _timeLeft -= Math.Min(Time.UnscaledDelta, Time.LongestDelta);
        if (_timeLeft <= 0)
            _pressed = null;
    }

    public bool AllowsPress(object control) => _pressed is null || _pressed == control;

    public void Remember(object control) => (_pressed, _timeLeft) = (control, Duration);

    public void Forget() => _pressed = null;
}
