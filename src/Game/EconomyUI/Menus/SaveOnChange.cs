namespace Game;

/// <summary>Saves a global blackboard as soon as one of the listed flags changes.</summary>
public sealed class SaveOnChange : Component
{
    [Serialized]
    private BlackboardKey _blackboard;

    [Serialized]
    private List<boolCVK> _flags = [];

    private IVariable<bool>[] _variables = [];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _variables = [.. _flags.Select(key => key.GetGlobal(_blackboard)!)];
        foreach (var variable in _variables)
            variable.onVariableValueChanged += Save;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        foreach (var variable in _variables)
            variable.onVariableValueChanged -= Save;
    }

    private void Save(bool value) => GlobalBlackboardKeeper.Get(_blackboard)?.SaveBlackboardToFile();
}
