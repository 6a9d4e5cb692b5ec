namespace Vantor;

/// <summary>Copies the current values of a scene blackboard into a global one, silently, whenever it is asked to.</summary>
public sealed class VariableBlackboardPusher : Component, IActionKeyInvokable
{
    /// <summary>The action that asks for a push.</summary>
    [Serialized]
    private ActionKey? _pushKey;

    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private BaseVariableBlackboard? _baseVariableBlackboard;

    /// <summary>Initialize the scene blackboard before each push. One with a save file goes back to its saved values then.</summary>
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
