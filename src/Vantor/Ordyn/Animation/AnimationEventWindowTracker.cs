namespace Vantor;

/// <summary>Tracks a shared window for one of its users.</summary>
public record struct AnimationEventWindowTracker
{
    private bool _isAtEvent;

    /// <summary>Unlike in the window's own tracking, the end time is exclusive.</summary>
    public void UpdateTracking(float normalizedTime, AnimationEventWindow eventWindow)
    {
        if (!_isAtEvent && eventWindow.Start <= normalizedTime && normalizedTime < eventWindow.End)
        {
            _isAtEvent = true;
            eventWindow.NotifyEventStart();
        }
        if (_isAtEvent && normalizedTime >= eventWindow.End)
        {
            _isAtEvent = false;
            eventWindow.NotifyEventEnd();
        }
    }

    public void Reset() => _isAtEvent = false;
}
