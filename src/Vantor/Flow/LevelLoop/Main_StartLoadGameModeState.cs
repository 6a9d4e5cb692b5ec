using System.Collections;

namespace Vantor;

/// <summary>Announces that a level is about to be loaded, and lets go of those who listened for it from the old one.</summary>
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
