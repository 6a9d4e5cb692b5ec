namespace Vantor;

/// <summary>Publishes objects in global variables for the lifetime of this component.</summary>
public sealed class ObjectPusher : Component, ICheckedContent
{
    /// <summary>Pushes the entries of <see cref="_pushList"/> instead of the pusher's own object.</summary>
    [Serialized]
    private bool _sendMultiple;

    /// <summary>Also used by entries that have no blackboard key of their own.</summary>
    [Serialized]
    private BlackboardKey? _blackboardKey;

    [Serialized]
    private List<ObjectPushInfo> _pushList = [];

    /// <summary>Adds <see cref="_objectList"/> to a list instead of writing <see cref="_object"/>.</summary>
    [Serialized]
    private bool _isListPush;

    [Serialized]
    private CustomVariableKey? _variableCVK;

    [Serialized]
    private EngineObject? _object;

    [Serialized]
    private List<EngineObject?> _objectList = [];

    private ObjectPushInfo? _own;

    public string? ContentError =>
        _sendMultiple
            ? null
            : GlobalPush.ContentError(_variableCVK, _isListPush, _isListPush ? _objectList : [_object]);

    public bool IsPushed { get; private set; }

    public bool SendMultiple => _sendMultiple;

    public bool IsListPush => _isListPush && !_sendMultiple;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        TryPush();
    }

    protected override void WhenDestroyed()
    {
        TryRemove();
        base.WhenDestroyed();
    }

    public void TryPush()
    {
        if (IsPushed)
            return;
        if (!_sendMultiple && GlobalBlackboardKeeper.Contains(_blackboardKey) && !Alive(_variableCVK))
        {
            Log.Error("Key null! " + Name, SceneObject);
            return;
        }
        foreach (var info in Infos())
            info.TryPush();
        IsPushed = _sendMultiple || Own.IsPushed;
    }

    /// <summary>Requires the pusher's own blackboard, even if the entries use others.</summary>
    public void TryRemove()
    {
        if (!IsPushed || !GlobalBlackboardKeeper.Contains(_blackboardKey))
            return;
        foreach (var info in Infos())
            info.TryRemove();
        IsPushed = !_sendMultiple && Own.IsPushed;
    }

    private ObjectPushInfo Own =>
        _own ??= new(_variableCVK)
        {
            IsListPush = _isListPush,
            ObjectValue = _object,
            ObjectList = _objectList,
        };

    private IEnumerable<ObjectPushInfo> Infos()
    {
        foreach (var info in _sendMultiple ? _pushList : [Own])
        {
            if (!info.IsUniqueBlackboardKey)
                info.BlackboardKey = _blackboardKey;
            yield return info;
        }
    }
}
