/*
 * Pairs the play data of an animation with a timeline of moments, windows and groups. When the
 * data is copied from the setup, OnInitializeData must come first, because PlayData gets its value
 * there. BeginUpdate registers the update callback and resets the timeline; each callback then
 * hands PlayData to the timeline, which fires the moments, until EndUpdate removes the callback.
 * The windows and groups receive this object as their handler and use its lookups.
 */
namespace Vantor;

/// <summary>One animation that a main can play, and optionally moments of its own.</summary>
public sealed class OrdynAnimPlayDataSet : MBDataSet<OrdynAnimPlayDataSet>, IAnimationMomentHandler, IValidatedContent
{
    /// <summary>The update group that fires the moments.</summary>
    [Serialized]
    private ConfiguredUpdateField _update = new();

    /// <summary>Copy the play data from the setup instead of using the one authored here.</summary>
    [Serialized]
    private bool _useAsset = true;

    [Serialized]
    private ClipsterPlayDataSetup? _playDataSetup;

    [Serialized]
    private ClipsterPlayData? _playData;

    [Serialized]
    private List<AnimPlayMoment> _momentSetups = [];

    [Serialized]
    private List<MomentWindow> _momentWindowSetups = [];

    [Serialized]
    private List<MomentWindowGroup> _momentWindowGroupSetup = [];

    private MomentTimeline? _timeline;

    public ClipsterPlayData PlayData => _playData!;

    public Dictionary<string, AnimPlayMoment> MomentDictionary => Timeline.Moments;

    public Dictionary<string, MomentWindow> MomentWindowDict => Timeline.Windows;

    public Dictionary<string, MomentWindowGroup> MomentWindowGroupDict => Timeline.Groups;

    public double NormalizedTime => MomentTimeline.WrappedTime(PlayData);

    /// <summary>
    /// Built on first use, so lookups work before BeginUpdate. Two equal IDs in one list make this
    /// throw, as the dictionaries need unique keys.
    /// </summary>
    private MomentTimeline Timeline => _timeline ??= new(_momentSetups, _momentWindowSetups, _momentWindowGroupSetup);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        MomentTimeline.Validate(_momentSetups, _momentWindowSetups);

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // The setup must be assigned in this case; otherwise the authored _playData is used as it
        // stands.
        if (_useAsset)
            _playData = _playDataSetup!.CreatePlayDataInstance();
    }

    public AnimPlayMoment GetMoment(string id) => MomentDictionary[id];

    public MomentWindow GetWindow(string id) => MomentWindowDict[id];

    public MomentWindowGroup GetWindowGroup(string id) => MomentWindowGroupDict[id];

    public void BeginUpdate()
    {
        _update.RegisterUpdate(this, OnUpdate);
        Timeline.Begin(this);
    }

    public void EndUpdate() => _update.UnregisterUpdate(this, OnUpdate);

    public void RegisterConfiguredUpdate(string tag, UpdateArgs args, Action action) =>
        Main.RegisterConfiguredUpdate(tag, args, action);

    public void UnregisterConfiguredUpdate(string tag, Action action) => Main.UnregisterConfiguredUpdate(tag, action);

    private void OnUpdate() => Timeline.Update(PlayData);
}
