/*
 * Turns the events of the windows listed by ID into events of one group. Register finds each
 * window through the given handler and subscribes to it; a window's update then reaches
 * OnWindowUpdate, which lets one per frame through. Unregister looks the windows up again through
 * the same handler and removes the same delegates, so the ID list must not change between the two
 * calls.
 */
namespace Vantor;

/// <summary>Several windows of one animation as one span. First and last refer to list order, not time.</summary>
public sealed class MomentWindowGroup
{
    [Serialized]
    private string _groupID = "";

    [Serialized]
    private List<string> _groupedWindowIDs = [];

    private readonly Action<MomentWindow> _firstStarted;
    private readonly Action<MomentWindow> _lastEnded;
    private readonly Action<MomentWindow> _windowUpdate;
    private IAnimationMomentHandler? _momentState;
    private int _lastUpdateTime = -1;

    public MomentWindowGroup()
    {
        _firstStarted = _ => onFirstWindowStarted?.Invoke(this);
        _lastEnded = _ => onLastWindowEnded?.Invoke(this);
        _windowUpdate = OnWindowUpdate;
    }

    public event Action<MomentWindowGroup>? onFirstWindowStarted;
    public event Action<MomentWindowGroup>? onLastWindowEnded;

    /// <summary>Once per frame, however many of the windows are open.</summary>
    public event Action<MomentWindowGroup>? whileGroupUpdate;

    public string GroupID => _groupID;

    public List<string> GroupedWindowIDs => _groupedWindowIDs;

    public MomentWindow GetWindow(string id) => _momentState!.GetWindow(id);

    public void Register(IAnimationMomentHandler momentState)
    {
        _momentState = momentState;
        foreach (var id in _groupedWindowIDs)
            GetWindow(id).whileWindowUpdate += _windowUpdate;
        // Needs at least one ID, since an empty list makes this index throw.
        GetWindow(_groupedWindowIDs[0]).onStartMoment += _firstStarted;
        GetWindow(_groupedWindowIDs[^1]).onEndMoment += _lastEnded;
    }

    public void Unregister()
    {
        // MomentTimeline.Begin calls End first, so this can run before any Register.
        if (_momentState is null)
            return;
        foreach (var id in _groupedWindowIDs)
            GetWindow(id).whileWindowUpdate -= _windowUpdate;
        GetWindow(_groupedWindowIDs[0]).onStartMoment -= _firstStarted;
        GetWindow(_groupedWindowIDs[^1]).onEndMoment -= _lastEnded;
    }

    private void OnWindowUpdate(MomentWindow window)
    {
        // If two windows overlap in frame 120, the first update stores 120 and the second returns
        // here.
        if (_lastUpdateTime == Time.FrameCount)
            return;
        _lastUpdateTime = Time.FrameCount;
        whileGroupUpdate?.Invoke(this);
    }
}
