namespace Vantor;

/// <summary>Copies a scene blackboard's current values into a global one on request, without raising events.</summary>
public sealed class VariableBlackboardPusher : Component, IActionKeyInvokable
{
    /// <summary>The action that triggers a push.</summary>
    [Serialized]
    private ActionKey? _pushKey;

    /// <summary>The target blackboard.</summary>
    [Serialized]
    private BlackboardKey? _blackboardKey;

    /// <summary>The source blackboard.</summary>
    [Serialized]
    private BaseVariableBlackboard? _baseVariableBlackboard;

    /// <summary>
    /// Initializes the source before each push, which reloads its saved values if it has a save file.
    /// </summary>
    [Serialized]
    private bool _alsoInitializeVB;

    public int PushedCount { get; private set; }

    public void Push()
    {
        var target = GlobalBlackboardKeeper.Get(_blackboardKey);
        if (!Alive(target) || !Alive(_baseVariableBlackboard))
        {
            Log.Error($"{Name} has no blackboard to push from or to", this);
            return;
        }
        if (_alsoInitializeVB)
            _baseVariableBlackboard.InitializeStandard();
        foreach (var (key, variable) in _baseVariableBlackboard.Dictionary.ToArray())
            target.SetValueOrCreateNewAndSet(key, variable.BoxedValue);
        PushedCount++;
    }

    public void Invoke(ActionKey key)
    {
        if (key == _pushKey)
            Push();
    }
}
