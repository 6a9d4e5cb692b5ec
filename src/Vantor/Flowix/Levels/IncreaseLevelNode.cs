namespace Vantor.Flowix;

/// <summary>Advances the level counters, whatever the level's outcome was.</summary>
[GraphInfo("Increase Level", "Vantor/Level")]
public sealed class IncreaseLevelNode : FlowNode
{
    [Serialized]
    public GraphParameter<int> CurrentAttemptCount = new();

    [Serialized]
    public GraphParameter<int> LatestCompletedLevelAttemptCount = new();

    [Serialized]
    public GraphParameter<int> LatestCompletedLevelIndex = new();

    /// <summary>Wraps around the level list.</summary>
    [Serialized]
    public GraphParameter<int> LoadedLevelIndex = new();

    /// <summary>The zero-based index; it keeps growing past the end of the list.</summary>
    [Serialized]
    public GraphParameter<int> LevelIndex = new();

    /// <summary>The level's number, counted from 1.</summary>
    [Serialized]
    public GraphParameter<int> LevelCount = new();

    /// <summary>When set, it is raised instead, and its listeners advance the counters.</summary>
    [Serialized]
    public GraphParameter<EventSignalContainer> LevelChangeDelegate = new();

    private FlowOutput _out;
    private ValueInput<LevelListConfig> _config;

    protected override void RegisterPorts()
    {
        AddFlowInput("In", In);
        _out = AddFlowOutput("Out");
        _config = AddValueInput<LevelListConfig>("Level List Config");
    }

    private void In(FlowContext flow)
    {
        var channel = LevelChangeDelegate.Value;
        if (Alive(channel))
            channel.Raise();
        else if (_config.Value is { } config)
            Advance(config.TotalLevelCount);
        _out.Call(flow);
    }

    private void Advance(int count)
    {
        var completed = LevelIndex.Value;
        LoadedLevelIndex.Value = count == 0 ? completed + 1 : (completed + 1) % count;
        LevelIndex.Value = completed + 1;
        LevelCount.Value = LevelIndex.Value + 1;
        LatestCompletedLevelIndex.Value = completed;
        LatestCompletedLevelAttemptCount.Value = CurrentAttemptCount.Value;
        CurrentAttemptCount.Value = 0;
    }
}
