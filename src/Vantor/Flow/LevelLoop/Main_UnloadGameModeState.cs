/*
 * Clears the loaded flag and sets the progress to 1 one frame after entry, then finishes. No scene
 * is unloaded here; the flag is what tells its readers that no level is loaded.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Marks the loaded level as unloaded; the load that follows replaces its scene.</summary>
public sealed class Main_UnloadGameModeState : MonoStateComponent
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private EventSignalContainer? _whileUnloading;

    [Serialized]
    private VarField<boolCVK, bool> _isLevelLoaded = new();

    [Serialized]
    private VarField<floatCVK, float> _unloadProgress = new();

    [Serialized]
    private VarField<stringCVK, string> _mainSceneName = new();

    [Serialized]
    private VarField<stringCVK, string> _currentlyLoadedGameModeLevelScene = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _mainSceneName.Get(VariableBlackboard);
        _isLevelLoaded.Get(VariableBlackboard);
        _currentlyLoadedGameModeLevelScene.Get(VariableBlackboard);
        _unloadProgress.Get(VariableBlackboard);
        StartRoutine(Unload());
    }

    private IEnumerator Unload()
    {
        // Until this frame has passed the flag keeps its old value. Both values are written before
        // the finish, so the state that follows sees them.
        yield return null;
        _unloadProgress.Value = 1;
        _isLevelLoaded.Value = false;
        FinishIfNot();
    }
}
