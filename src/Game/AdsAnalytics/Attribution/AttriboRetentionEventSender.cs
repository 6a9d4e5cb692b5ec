namespace Game;

/// <summary>Tracks, once per configured day, that the player has come back.</summary>
public sealed class AttriboRetentionEventSender : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _daysPassedSinceFirstLaunch = new();

    /// <summary>The days already reported.</summary>
    [Serialized]
    private VarField<ListintCVK, List<int>> _sentEventList = new();

    [Serialized]
    private List<AttriboRetentionEventSetup> _setups = [];

    private readonly Dictionary<int, AttriboRetentionEventSetup> _eventDictionary = [];

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _setups.ForEach(setup => _eventDictionary[setup.Day] = setup);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _sentEventList.Get(VariableBlackboard);
        // The application may write today's count only later, if its start-up takes longer than the service's.
        this.Subscribe(_daysPassedSinceFirstLaunch.Get(VariableBlackboard), (s, day) => s.Report(day));
        Report(_daysPassedSinceFirstLaunch.Value);
    }

    private void Report(int day)
    {
        if (!_eventDictionary.TryGetValue(day, out var setup))
            return;
        var sent = _sentEventList.Value ??= [];
        if (sent.Contains(day))
        {
            Log.Info("Already sent event for " + day);
            return;
        }
        Services.Attribution.Track(setup.EventToken);
        sent.Add(day);
        Log.Info("Sending retention event for = " + day);
    }
}
