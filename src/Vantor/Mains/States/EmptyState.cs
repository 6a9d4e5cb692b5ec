namespace Vantor;

/// <summary>Does nothing, or finishes at once.</summary>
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
