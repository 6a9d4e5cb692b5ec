/*
 * Entering starts a routine that waits one frame and then sets the receiver's disable; leaving the
 * state before that stops the routine, so nothing is applied.
 */
using System.Collections;

namespace Game;

/// <summary>One frame after entering, replaces its main's active disable, regardless of priority.</summary>
public sealed class RQApplyDisableState : MonoStateComponent
{
    [Serialized]
    private SceneObject _disablePrefab;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        StartRoutine(Apply(Main.GetDataSet<OrdynDisableReceiverDataSet>()));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
    }

    private IEnumerator Apply(OrdynDisableReceiverDataSet receiver)
    {
        yield return null;
        // Goes through null first, so that even a prefab that is already active is assigned anew.
        receiver.ActiveDisablePrefab = null;
        receiver.ActiveDisablePrefab = _disablePrefab;
    }
}
