/*
 * Adds one object to a global list through GlobalPush at start; the result is not kept, so with a
 * missing blackboard nothing is added or retried.
 */
namespace Vantor;

/// <summary>Adds an object to a global list on start, and optionally removes it on destruction.</summary>
public sealed class ListElementPusher : Component, ICheckedContent
{
    [Serialized]
    private bool _removeOnDestroy;

    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private CustomVariableKey _variableCVK;

    [Serialized]
    private EngineObject? _object;

    public string? ContentError => GlobalPush.ContentError(_variableCVK, true, [_object]);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        GlobalPush.Add(_blackboardKey, _variableCVK, [_object]);
    }

    protected override void WhenDestroyed()
    {
        // Takes out one occurrence, so if two pushers added the same object, one entry remains.
        if (_removeOnDestroy)
            GlobalPush.Remove(_blackboardKey, _variableCVK, [_object]);
        base.WhenDestroyed();
    }
}
