namespace Vantor.Flowix;

/// <summary>A graph blackboard that is found by name. With a key it is also a global blackboard of the framework, and is saved.</summary>
public sealed class GlobalBlackboard : Blackboard
{
    /// <summary>The name that finds the blackboard; defaults to the object's name.</summary>
    [Serialized]
    private string _identifier = "";

    [Serialized]
    private BlackboardKey? _blackboardKey;

    protected override string GlobalName => _identifier.Length > 0 ? _identifier : _identifier = Name;

    // Saving is by key, so a blackboard that was replaced would write its successor's values.
    private bool IsRegistered => ReferenceEquals(GlobalBlackboardKeeper.Get(_blackboardKey), this);

    public override void SaveBlackboardToFile() => VSerialization.PrepareBlackboardSave(_blackboardKey, out _);

    public override void LoadBlackboardFromFile() => VSerialization.ReadBlackboardSave(_blackboardKey);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!Application.IsPlaying || !Alive(_blackboardKey))
            return;
        GlobalBlackboardKeeper.Add(_blackboardKey, this);
        if (!_blackboardKey.DoNotPersist)
            LoadBlackboardFromFile();
    }

    protected override void WhenPaused(bool paused) => SaveIfPersisted();

    protected override void WhenQuit() => SaveIfPersisted();

    protected override void WhenDestroyed()
    {
        if (IsRegistered)
            GlobalBlackboardKeeper.Remove(_blackboardKey!);
        base.WhenDestroyed();
    }

    private void SaveIfPersisted()
    {
        if (IsRegistered && !_blackboardKey!.DoNotPersist)
            SaveBlackboardToFile();
    }
}
