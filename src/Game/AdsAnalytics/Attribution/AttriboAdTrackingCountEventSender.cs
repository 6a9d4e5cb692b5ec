/*
 * Indexes the setups by ad count once at initialization, then looks up each new value of the count
 * variable and tracks the matching token.
 */
namespace Game;

/// <summary>Tracks an event whenever the ad count reaches one of the configured counts.</summary>
public sealed class AttriboAdTrackingCountEventSender : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _adTrackingCount = new();

    [Serialized]
    private List<AttriboAdTrackingCountEventSetup> _setups = [];

    private readonly Dictionary<int, AttriboAdTrackingCountEventSetup> _eventDictionary = [];

    /// <summary>
    /// If two setups share a count, the later one in the list replaces the earlier.
    /// </summary>
    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _setups.ForEach(setup => _eventDictionary[setup.AdCount] = setup);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        this.Subscribe(_adTrackingCount.Get(VariableBlackboard), (s, count) => s.OnCountChanged(count));
    }

    /// <summary>
    /// Only an exact match tracks: with a setup for 5, a jump from 4 to 6 sends nothing.
    /// </summary>
    private void OnCountChanged(int count)
    {
        if (!_eventDictionary.TryGetValue(count, out var setup))
            return;
        Services.Attribution.Track(setup.EventToken);
        Log.Info("Sending ad count tracking event for = " + count);
    }
}
