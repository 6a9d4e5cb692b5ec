/*
 * Graph nodes that start a scene operation and follow it in a routine. TryStart makes the request
 * and starts Track, which polls the operation, stores its progress for the value output and fires
 * the "While" output until it is done. The two share _isBusy: TryStart sets it and Track clears
 * it, so a second request in between is refused.
 */
using System.Collections;

namespace Vantor.Flowix;

/// <summary>
/// Loads or unloads a scene and reports the progress every frame. A rejected request never fires "Finished".
/// </summary>
public abstract class SceneChangeNode(string verb, Func<string, SceneLoad> request) : FlowNode
{
    private FlowOutput _started;
    private FlowOutput _finished;
    private FlowOutput _inProgress;
    private ValueInput<string> _sceneName;
    private float _progress;

    // A flag, because the routine's handle is not available during its first step.
    private bool _isBusy;

    protected override void RegisterPorts()
    {
        _started = AddFlowOutput("Started");
        _finished = AddFlowOutput("Finished");
        // The verb is part of the port names: "Load" gives "While Loading", "Load Progress" and
        // "Try Load".
        _inProgress = AddFlowOutput($"While {verb}ing");
        _sceneName = AddValueInput<string>("Scene Name");
        AddValueOutput($"{verb} Progress", () => _progress);
        AddFlowInput($"Try {verb}", TryStart);
    }

    /// <summary>
    /// Track clears the flag only after its loop, so a stop before that would otherwise leave the
    /// node refusing requests.
    /// </summary>
    protected override void OnGraphStopped() => _isBusy = false;

    private void TryStart(FlowContext flow)
    {
        if (_isBusy)
        {
            Log.Error("Already loading", Owner);
            return;
        }
        var operation = request(_sceneName.Value ?? "");
        // Set before StartRoutine, because Track may finish during its first step; setting it
        // afterwards would undo the reset.
        _isBusy = true;
        StartRoutine(Track(operation));
        _started.Call(flow);
    }

    private IEnumerator Track(SceneLoad operation)
    {
        while (!operation.Done)
        {
            _progress = operation.Progress;
            // The output is passed as an argument, so the static lambda captures nothing and needs
            // no new closure per frame.
            Boundary.Run(_inProgress, static output => output.Call());
            yield return null;
        }
        // Cleared before "Finished" fires, so that flow can start the next operation on this node.
        _isBusy = false;
        // After a failure the progress stays at its last polled value.
        if (operation.Failed)
            yield break;
        _progress = 1;
        _finished.Call();
    }
}

[GraphInfo("Load Scene Additive", "Vantor/Loading")]
public sealed class LoadSceneAdditiveNode() : SceneChangeNode("Load", Scenes.LoadAdditive);

[GraphInfo("Unload Scene Additive", "Vantor/Loading")]
public sealed class UnloadSceneAdditiveNode() : SceneChangeNode("Unload", Scenes.Unload);
