using Vantor.Flowix;

namespace Game;

/// <summary>
/// Links the variables of a graph blackboard with those of a framework blackboard. The lists decide which side supplies
/// the initial value; after that, framework writes are copied into the graph.
/// </summary>
public sealed class BlackboardEqualizerState : MonoStateComponent
{
    [Serialized]
    private Blackboard _FlowixBlackboard;

    [Serialized]
    private BaseVariableBlackboard _vantorBlackboard;

    [Serialized]
    private List<CustomVariableKey> _equalizedFromFlowixToVantor = [];

    /// <summary>Take every framework variable in place of the list below.</summary>
    [Serialized]
    private bool _allVariablesFromVantor;

    [Serialized]
    private List<CustomVariableKey> _equalizedFromVantorToFlowix = [];

    public void Connect()
    {
        foreach (var key in _equalizedFromFlowixToVantor)
            Pair(key, _FlowixBlackboard, _vantorBlackboard);
        IEnumerable<IVariableKeyProvider> keys = _allVariablesFromVantor
            ? _vantorBlackboard.Dictionary.Keys
            : _equalizedFromVantorToFlowix;
        foreach (var key in keys)
            Pair(key, _vantorBlackboard, _FlowixBlackboard);
    }

    protected override void OnAnyEnter() => Connect();

    private void Pair(IVariableKeyProvider key, IVariableBlackboard from, IVariableBlackboard to)
    {
        if (!from.HasKey(key, true) || from.GetBoxed(key) is not { } source)
        {
            Log.Error($"{from.Name} has no variable {key.VariableID} to equalize", this);
            return;
        }
        to.SetValueOrCreateNewAndSet(key, source.BoxedValue);
        var (framework, graph) = (_vantorBlackboard.GetBoxed(key)!, _FlowixBlackboard.GetBoxed(key)!);
        framework.CanSendEqualizeEvents = graph.CanSendEqualizeEvents = true;
        framework.RegisterToFlowix(graph);
        graph.RegisterToVantor(framework);
    }
}
