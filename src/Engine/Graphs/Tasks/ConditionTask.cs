namespace Engine;

/// <summary>Guards a transition of a state graph. It is enabled while the transition's state is the current one.</summary>
public abstract class ConditionTask : GraphElement
{
    private bool _isEnabled;

    internal void SetEnabled(bool isEnabled)
    {
        if (_isEnabled == isEnabled)
            return;
        _isEnabled = isEnabled;
        if (isEnabled)
            OnEnable();
        else
            OnDisable();
    }

    internal bool Check() => OnCheck();

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    protected abstract bool OnCheck();
}
