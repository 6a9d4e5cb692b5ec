namespace Vantor;

/// <summary>
/// Applies an object's overriders to a global blackboard, which must be registered before the first frame.
/// </summary>
public sealed class GlobalVBOApplier : Component
{
    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private SceneObject? _overriderObject;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var blackboard = GlobalBlackboardKeeper.Get(_blackboardKey);
        if (blackboard is null)
            Log.Error($"{Name} found no blackboard under the key {_blackboardKey}", this);
        foreach (var overrider in VariableBlackboardOverrider.AllOn(_overriderObject?.Transform))
            overrider.TryApplyAllTypes(blackboard);
    }
}
