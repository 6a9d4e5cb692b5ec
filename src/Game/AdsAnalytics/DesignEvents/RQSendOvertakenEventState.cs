namespace Game;

/// <summary>Reports that the mind took over a kind of object.</summary>
public sealed class RQSendOvertakenEventState : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>The name under which the takeover is reported to analytics.</summary>
    [Serialized]
    private string _objectType = "";

    [Serialized]
    private bool _sendOnlyOnce;

    private bool _eventSent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _levelIndex.Get(VariableBlackboard);
        if (_sendOnlyOnce && _eventSent)
            return;
        MxEventSender.Instance.SendSpecialEvent("ObjectTakeover", _objectType, (_levelIndex.Value + 1).ToString());
        _eventSent = true;
    }
}
