using System.Collections;

namespace Vantor;

/// <summary>
/// First startup step: waits one frame for the root's components to be created, then marks the application as injected.
/// </summary>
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
