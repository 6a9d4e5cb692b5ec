namespace Vantor;

/// <summary>Does nothing, and optionally finishes immediately.</summary>
public class EmptyState : MonoStateComponent
{
    [Serialized]
    private bool _finishOnEnter;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (_finishOnEnter)
            FinishIfNot();
    }
}
