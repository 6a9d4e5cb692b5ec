using System.Collections;

namespace Vantor;

/// <summary>Raises the before-load channel, then removes the listeners left over from the previous level.</summary>
public sealed class Main_StartLoadGameModeState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _beforeLoadSceneEvent;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        StartRoutine(Start());
    }

    private IEnumerator Start()
    {
        _beforeLoadSceneEvent.Raise();
        _beforeLoadSceneEvent.ClearAllListeners();
        VDebug.Log("Vantor Main : Starting Load Operations...");
        yield return null;
        FinishIfNot();
    }
}
