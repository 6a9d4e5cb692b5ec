namespace Vantor;

/// <summary>A span of an animation, 0 to 1 over one cycle, that tells when the animation enters and leaves it.</summary>
public sealed class AnimationEventWindow
{
    [Serialized]
    private GenericKey _animationEventKey;

    [Serialized]
    private List<string> _eventTags = [];

    /// <summary>Which of its user's things the window is for, such as a particle system.</summary>
    [Serialized]
    private int _assignedIndex;

    [Serialized]
    private ScriptableVariableBlackboard? _blackboard;

    /// <summary>From X to Y.</summary>
    [Serialized]
    private Vector2 _eventWindow;

    [Serialized]
    private EngineEvent<AnimationEventWindow> onEventStart = new();

    [Serialized]
    private EngineEvent<AnimationEventWindow> onEventEnd = new();

    private float _previousNormalizedTime;

    public GenericKey AnimationEventKey => _animationEventKey;

    /// <summary>Empty until <see cref="Initialize"/>.</summary>
    public HashSet<string> EventTagSet { get; } = [];

    public int AssignedIndex
    {
        get => _assignedIndex;
        set => _assignedIndex = value;
    }

    public ScriptableVariableBlackboard? EventBlackboard => _blackboard;

    public Vector2 EventWindow => _eventWindow;

    public float Start => _eventWindow.X;

    public float End => _eventWindow.Y;

    public bool IsAtEvent { get; private set; }

    /// <summary>How much of the window has passed; below 0 before it and above 1 after it.</summary>
    public float Percentage { get; private set; }

    public void RegisterEventStart(Action<AnimationEventWindow> handler) => onEventStart.AddListener(handler);

    public void UnregisterEventStart(Action<AnimationEventWindow> handler) => onEventStart.RemoveListener(handler);

    public void RegisterEventEnd(Action<AnimationEventWindow> handler) => onEventEnd.AddListener(handler);

    public void UnregisterEventEnd(Action<AnimationEventWindow> handler) => onEventEnd.RemoveListener(handler);

    public void Initialize() => EventTagSet.UnionWith(_eventTags);

    /// <summary>A window of one's own to follow, without listeners.</summary>
    public AnimationEventWindow GetInstanceCopy() =>
        new()
        {
            _animationEventKey = _animationEventKey,
            _eventTags = [.. _eventTags],
            _blackboard = _blackboard,
            _eventWindow = _eventWindow,
        };

    public void NotifyEventStart()
    {
        IsAtEvent = true;
        onEventStart.Invoke(this);
    }

    public void NotifyEventEnd()
    {
        IsAtEvent = false;
        onEventEnd.Invoke(this);
    }

    public void Reset()
    {
        _previousNormalizedTime = Percentage = 0;
        IsAtEvent = false;
    }

    /// <summary>Takes the time that the animation has reached. Going back counts as having reached the end of the cycle.</summary>
    public void UpdateTracking(float normalizedTime)
    {
        Percentage = VMath.GetPercentage(Start, End, normalizedTime);
        var previous = _previousNormalizedTime;
        var time = normalizedTime < previous ? 1 : normalizedTime;
        _previousNormalizedTime = normalizedTime;
        // An animation that rests exactly on the end has passed the window once, not at every update.
        var isInside = Start <= time && (time < End || time == End && previous < End);
        if (isInside && !IsAtEvent)
            NotifyEventStart();
        if (IsAtEvent && time >= End)
            NotifyEventEnd();
    }
}
