/*
 * Resolves a level when a flow enters and keeps it in a field, which the "Level" output returns
 * until the next entry. Before the first entry that output is null.
 */
namespace Vantor.Flowix;

/// <summary>Looks up a level's scene name; the index is clamped to the list.</summary>
[GraphInfo("Get Level", "Vantor/Level")]
public sealed class GetLevelNode : FlowNode
{
    private FlowOutput _out;
    private ValueInput<LevelListConfig> _config;
    private ValueInput<int> _index;
    private string? _level;

    protected override void RegisterPorts()
    {
        _out = AddFlowOutput("Out");
        _config = AddValueInput<LevelListConfig>("Level Config");
        _index = AddValueInput<int>("Current Level Index");
        AddValueOutput("Level", () => _level);
        AddFlowInput("In", In);
    }

    private void In(FlowContext flow)
    {
        var index = _index.Value;
        // With 5 levels, index 7 gives level 4 and index -2 gives level 0. An empty list must not
        // reach Clamp, which throws when the maximum (-1) is below the minimum (0).
        _level = _config.Value is { TotalLevelCount: > 0 and var count } config
            ? config.GetLevel(Math.Clamp(index, 0, count - 1))
            : null;
        _out.Call(flow);
    }
}
