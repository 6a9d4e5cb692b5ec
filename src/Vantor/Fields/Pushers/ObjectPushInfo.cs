namespace Vantor;

/// <summary>A global variable and the value to push into it.</summary>
public sealed class ObjectPushInfo : ICheckedContent
{
    /// <summary>Uses this entry's blackboard key instead of the pusher's.</summary>
    [Serialized]
    public bool IsUniqueBlackboardKey;

    [Serialized]
    public BlackboardKey? BlackboardKey;

    /// <summary>Adds <see cref="ObjectList"/> to a list instead of writing <see cref="ObjectValue"/>.</summary>
    [Serialized]
    public bool IsListPush;

    [Serialized]
    private CustomVariableKey? _variableCVK;

    [Serialized]
    public EngineObject? ObjectValue;

    [Serialized]
    public List<EngineObject?> ObjectList = [];

    public ObjectPushInfo() { }

    public ObjectPushInfo(CustomVariableKey? key) => _variableCVK = key;

    public string? ContentError =>
        GlobalPush.ContentError(_variableCVK, IsListPush, IsListPush ? ObjectList : [ObjectValue]);

    public bool IsPushed { get; private set; }

    public bool IsCVKSet => Alive(_variableCVK);

    public void TryPush()
    {
        if (IsPushed)
            return;
        if (!Alive(_variableCVK))
            Log.Error("An object can't be pushed without a key.");
        else
            IsPushed = IsListPush
                ? GlobalPush.Add(BlackboardKey, _variableCVK, ObjectList)
                : GlobalPush.Put(BlackboardKey, _variableCVK, ObjectValue);
    }

    /// <summary>Clears a single-value variable even if it has since been overwritten.</summary>
    public void TryRemove()
    {
        if (IsPushed)
            IsPushed = !(
                IsListPush
                    ? GlobalPush.Remove(BlackboardKey, _variableCVK!, ObjectList)
                    : GlobalPush.Clear(BlackboardKey, _variableCVK!)
            );
    }
}
