/*
 * Picks a scene from the level list by the blackboard's index, loads it and publishes the
 * progress, the scene name and the loaded flag through blackboard variables. Entry binds the
 * variables before it starts the routine that uses them. An empty list or a failed load is logged
 * and ends the routine early, so only a successful load sets the name and flag and finishes the
 * state.
 */
using System.Collections;

namespace Vantor;

/// <summary>Loads the level scene at the loaded-level index, replacing all other scenes.</summary>
public sealed class Main_LoadGameModeState : MonoStateComponent
{
    /// <summary>Raised every frame while the scene loads.</summary>
    [Serialized]
    private EventSignalContainer? _whileLoading;

    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    /// <summary>Receives the progress, from 0 to 1.</summary>
    [Serialized]
    private VarField<floatCVK, float> _loadProgress = new();

    /// <summary>Receives the name of the loaded scene.</summary>
    [Serialized]
    private VarField<stringCVK, string> _loadedLevelScene = new();

    [Serialized]
    private VarField<boolCVK, bool> _isLevelLoaded = new();

    [Serialized]
    private VarField<ILevelListConfigCVK, ILevelListConfig> _levelListConfig = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _loadedLevelScene.Get(VariableBlackboard);
        _loadProgress.Get(VariableBlackboard);
        _loadedLevelIndex.Get(VariableBlackboard);
        _levelListConfig.Get(VariableBlackboard);
        _isLevelLoaded.Get(VariableBlackboard);
        StartRoutine(Load());
    }

    private IEnumerator Load()
    {
        if (_levelListConfig.Value is not { TotalLevelCount: > 0 } levels)
        {
            Log.Error("The level list is empty: there is nothing to load", this);
            yield break;
        }
        // With 5 levels, an index of 7 gives level 4 and -1 gives level 0. The count check above
        // is also needed by Math.Clamp, which throws when the maximum is below the minimum.
        var scene = levels.GetLevel(Math.Clamp(_loadedLevelIndex.Value, 0, levels.TotalLevelCount - 1));
        var load = Scenes.Load(scene);
        while (!load.Done)
        {
            _loadProgress.Value = load.Progress;
            if (Alive(_whileLoading))
                _whileLoading.Raise();
            yield return null;
        }
        if (load.Failed)
        {
            Log.Error($"The level {scene} could not be loaded", this);
            yield break;
        }
        // The loop stops as soon as the load is done, so the last progress it stored may be below
        // 1.
        _loadProgress.Value = 1;
        _loadedLevelScene.Value = scene;
        _isLevelLoaded.Value = true;
        VDebug.Log("Game Mode Level Loaded");
        yield return null;
        yield return null;
        FinishIfNot();
    }
}
