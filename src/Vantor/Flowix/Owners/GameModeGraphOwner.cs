namespace Vantor.Flowix;

/// <summary>Runs a graph from the start of a game mode until it is finalized, with values imported in the greet phase.</summary>
public sealed class GameModeGraphOwner : DirezizGameModeBehaviour
{
    [Serialized]
    private GraphOwner _graphOwner;

    /// <summary>Each is copied from the first of its importable blackboards that is registered.</summary>
    [Serialized]
    private List<CustomVariableKey?> _importedKeys = [];

    /// <summary>Receives the imported values.</summary>
    [Serialized]
    private Blackboard? _blackboard;

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        foreach (var key in _importedKeys)
            if (Alive(key))
                Import(key);
        _graphOwner.Initialize();
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (!_graphOwner.IsRunning)
            _graphOwner.StartGraph();
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _graphOwner.StopGraph(true);
    }

    private void Import(CustomVariableKey key)
    {
        if (key.ImportableBlackboardIDs.Find(GlobalBlackboardKeeper.Contains) is not { } id)
            Log.Error($"Couldn't find blackboards for {key} with any importable blackboard ids", this);
        else if (GlobalBlackboardKeeper.GetVariableBoxed(id, key) is not { } source)
            return;
        else if (_blackboard?.GetBoxed(key) is { } target && target.ValueType.IsAssignableFrom(source.ValueType))
            target.BoxedValue = source.BoxedValue;
        else
            Log.Error($"The graph has no {source.ValueType.Name} variable {key.VariableID} to import into", this);
    }
}
