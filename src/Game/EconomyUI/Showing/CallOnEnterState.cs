/*
 * Invokes the calls before finishing, so they run while the state is still current.
 */
namespace Game;

/// <summary>Runs authored calls, and finishes.</summary>
public sealed class CallOnEnterState : MonoStateComponent
{
    [Serialized]
    private EngineEvent _calls = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _calls.Invoke();
        FinishIfNot();
    }
}
