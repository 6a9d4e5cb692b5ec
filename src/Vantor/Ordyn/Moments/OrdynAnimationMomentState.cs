/*
 * Runs a timeline of its own moments against the clock of a data set found on the main. Entering
 * fetches the data set, begins the timeline and then has it updated with the set's play data;
 * exiting ends it, which unsubscribes the windows and groups. The moments here are separate from
 * those authored in the data set.
 */
namespace Vantor;

/// <summary>Watches an animation of its main and fires each moment once per cycle.</summary>
public sealed class OrdynAnimationMomentState
    : InitializedMonoStateComponent,
        IAnimationMomentHandler,
        IValidatedContent
{
    /// <summary>The key of the main's <see cref="OrdynAnimPlayDataSet"/> to watch.</summary>
    [Serialized]
    private GenericKey _animPlayDataKey;

    /// <summary>Moments reached in the same frame fire in this order.</summary>
    [Serialized]
    private List<AnimPlayMoment> _momentSetups = [];

    [Serialized]
    private List<MomentWindow> _momentWindowSetups = [];

    [Serialized]
    private List<MomentWindowGroup> _momentWindowGroupSetup = [];

    private OrdynAnimPlayDataSet _animPlayDataSet;
    private MomentTimeline? _timeline;

    public Dictionary<string, AnimPlayMoment> MomentDictionary => Timeline.Moments;

    public Dictionary<string, MomentWindow> MomentWindowDict => Timeline.Windows;

    public Dictionary<string, MomentWindowGroup> MomentWindowGroupDict => Timeline.Groups;

    /// <summary>
    /// Needs the state to have been entered once, because the data set is fetched there.
    /// </summary>
    public double NormalizedTime => _animPlayDataSet.NormalizedTime;

    /// <summary>
    /// Created on first use, so other states can look up moments before this one is entered.
    /// </summary>
    private MomentTimeline Timeline => _timeline ??= new(_momentSetups, _momentWindowSetups, _momentWindowGroupSetup);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        MomentTimeline.Validate(_momentSetups, _momentWindowSetups);

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _animPlayDataSet = Main.GetDataSet<OrdynAnimPlayDataSet>(_animPlayDataKey.ID);
        Timeline.Begin(this);
        this.OnUpdate(s => s.Timeline.Update(s._animPlayDataSet.PlayData));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Also stops a pass in progress: if a moment's listener leaves this state, the moments
        // after it in the list do not fire.
        Timeline.End();
    }

    public AnimPlayMoment GetMoment(string id) => MomentDictionary[id];

    public MomentWindow GetWindow(string id) => MomentWindowDict[id];

    public MomentWindowGroup GetWindowGroup(string id) => MomentWindowGroupDict[id];
}
