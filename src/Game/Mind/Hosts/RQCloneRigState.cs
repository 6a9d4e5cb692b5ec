/*
 * On entry the state clones at once for a main with the disallow tag and otherwise waits for the
 * power event; on a group boss level it does neither. Clone puts a copy at the main's position,
 * starts its animation and hands it to the Collapse routine, which turns it into a ragdoll after
 * the delay.
 */
using System.Collections;

namespace Game;

/// <summary>When a host receives its new ability, spawns a copy of its body that collapses as a ragdoll.</summary>
public sealed class RQCloneRigState : MonoStateComponent
{
    private const float SecondsUntilCollapse = 0.5f;

    /// <summary>A host with this tag gets no ability choice, and spawns its copy immediately.</summary>
    [Serialized]
    private GenericKey _disallowAbilitySelectKey;

    /// <summary>Raised when a power is selected.</summary>
    [Serialized]
    private ItemKeyEventSignalContainer _event;

    [Serialized]
    private EventSignalContainer? _cloneCompleteEvent;

    [Serialized]
    private EventSignalContainer? _cloneStartedEvent;

    [Serialized]
    private ClipsterPlayDataSetup _playDataSetup;

    [Serialized]
    private SceneObject _cloningParticle;

    private Subscription? _powerSelected;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Without level flow data the comparison is false, so the copy is still made.
        if (RQMainGroups.LevelFlowData?.LevelTagSet.Contains(LevelFlowDataSet.GroupBossLevelTag) == true)
            return;
        if (Main.ContainsTag(_disallowAbilitySelectKey.ID))
            Clone();
        else
            _powerSelected = this.Subscribe(_event, (s, _) => s.Clone());
    }

    private void Clone()
    {
        // Once released, a second power selection cannot spawn a second copy.
        _powerSelected?.Release();
        var origin = Main.MovementTransform;
        var clone = Instantiate(Main.GetDataSet<CharacterDataSet>().CharacterPrefab!);
        clone.Transform.SetPositionAndRotation(origin.Position, Quaternion.Identity);
        GOPool?.Retrieve(_cloningParticle, origin.Position, Quaternion.Identity)?.Transform.SetParent(origin);
        var rig = clone.GetComponent<RQHumanoidCharacter>()!;
        _playDataSetup.CreatePlayDataInstance().PlayOnClipster(rig.ClipsterComponent!);
        StartRoutine(Collapse(rig));
    }

    private IEnumerator Collapse(RQHumanoidCharacter rig)
    {
        _cloneStartedEvent?.Raise();
        yield return Yielders.Get(SecondsUntilCollapse);
        // The copy can be destroyed during the wait; the complete event is then not raised,
        // although the started event was.
        if (!Alive(rig))
            yield break;
        // An animator left enabled would keep posing the bones against the ragdoll's physics.
        rig.Animator!.Enabled = false;
        rig.DoRagdoll();
        _cloneCompleteEvent?.Raise();
    }
}
