using System.Collections;

namespace Vantor;

/// <summary>First step of the application: gives every component of the root a frame to appear, then declares the application injected.</summary>
public sealed class Main_WaitForInjectionState : MonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _isApplicationInjected = new();

    [Serialized]
    private EventSignalContainer _applicationInjectedEvent;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        StartRoutine(Inject());
    }

    private IEnumerator Inject()
    {
        yield return null;
        _isApplicationInjected.Get(VariableBlackboard);
        _isApplicationInjected.Value = true;
        _applicationInjectedEvent.Raise();
        FinishIfNot();
    }
}
