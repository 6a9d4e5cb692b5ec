/*
 * Holds back an application event through event delegation while any watched variable is false.
 * Injection subscribes to the variables, computes the first answer and registers as a delegator
 * only if that answer is false. From then on OnChanged keeps _allTrue current, and the answer is
 * passed on when delegation begins or, during it, at each change. Completion and destruction both
 * end the watching.
 */
namespace Game;

/// <summary>Delays the application's preparation until all listed variables are true.</summary>
public sealed class WaitForBooleansDelegate : DirezizApplicationBehaviour, IEventDelegator
{
    [Serialized]
    private List<VarField<boolCVK, bool>> _variableFields = [];

    [Serialized]
    private EventDelegationContainer _applicationPrepare;

    private readonly Action<bool> _onChanged;
    private bool _allTrue;

    public WaitForBooleansDelegate() => _onChanged = OnChanged;

    public override void OnApplicationInjected(bool wasInjected)
    {
        base.OnApplicationInjected(wasInjected);
        foreach (var field in _variableFields)
        {
            field.Get(null);
            field.onVariableValueChanged += _onChanged;
        }
        // An empty list counts as all true, so nothing is registered and the event is not delayed.
        _allTrue = _variableFields.TrueForAll(field => field.Value);
        if (!_allTrue)
            _applicationPrepare.Register(this);
        ReportResult();
    }

    public void OnDelegationBegin() => _applicationPrepare.UpdateDelegation(this, _allTrue);

    public void OnDelegationCompleted()
    {
        StopWatching();
        Log.Info(_applicationPrepare.Name + " Delegation Completed");
    }

    public void OnDelegationCancelled() { }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StopWatching();
        _applicationPrepare.Unregister(this);
    }

    private void OnChanged(bool value)
    {
        // The argument describes one variable only, so the whole list is tested again. A variable
        // that turns false again also takes the answer back.
        _allTrue = _variableFields.TrueForAll(field => field.Value);
        if (_allTrue)
            ReportResult();
        // Before delegation begins the stored answer is enough, since OnDelegationBegin passes it
        // on.
        if (_applicationPrepare.IsDelegating)
            _applicationPrepare.UpdateDelegation(this, _allTrue);
    }

    private void StopWatching()
    {
        foreach (var field in _variableFields)
            field.onVariableValueChanged -= _onChanged;
    }

    private void ReportResult() =>
        Log.Info(
            $"{_applicationPrepare.Name} delegation answer = {(_allTrue ? "All booleans are true." : "Not true!")}"
        );
}
