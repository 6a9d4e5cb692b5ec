/*
 * Interrupts a takeover of the target at chosen frames and checks that it ends either fully won or
 * fully undone. The theory plays one takeover undisturbed to measure its length in frames, then
 * resets and replays it for each pair of interruption and frame. StartTakeover builds the fight
 * and waits for the ability to begin, and Leftovers reads the scene afterwards for half-finished
 * state. Faults are gathered over all the replays and asserted once, so a single failure lists
 * every bad combination.
 */
using Game;

namespace Tests;

/// <summary>The mind's three abilities, interrupted at frames throughout the flight and at each frame around the arrival.</summary>
[Trait("Speed", "Slow")]
public sealed class MindInterruptionTests : FightTest
{
    private const int ArrivalFrames = 4;

    private IMainBehaviour _target;

    /// <summary>
    /// Looked up on each use rather than stored, so it follows the current Mind across resets.
    /// </summary>
    private static AbilityUsageDataSet Slot => RQAttributes.GetBaseBodyAbilityUsage(Mind);

    private bool IsWon => Player.HostMain == _target || Player.MindControlledList.Elements.Contains(_target);

    /// <summary>
    /// The lambdas read Slot and _target only when called, so one array serves all the restarts.
    /// </summary>
    private (string Name, Action Apply)[] Interruptions =>
        [
            ("the use is cancelled", () => Slot.RequestCancelCurrentAbility()),
            ("the mind dies", () => Health(Mind).SetCurrentMinimum()),
            ("the target dies", () => Health(_target).SetCurrentMinimum()),
            ("the target is frozen", () => _target.OfferDisable(Resources.Load<SceneObject>("Disables/Freeze"))),
            ("the target is removed", RemoveTarget),
            ("the level ends", EndLevel),
        ];

    [Theory]
    [InlineData("Levels/Frame", typeof(InhaleAbilityState))]
    [InlineData("Levels/Kinds/Golden", typeof(SwitchHostAbilityState))]
    [InlineData("Levels/Kinds/GroupBoss", typeof(ThrowOccupyAbilityState))]
    public void Interrupted_takeover_is_completed_or_undone(string kind, Type ability)
    {
        Kind = kind;
        StartTakeover(ability);
        var start = Time.FrameCount;
        RunUntil(() => IsWon, 2);
        var length = (int)(Time.FrameCount - start);

        var faults = new List<string>();
        // A takeover of 20 frames is interrupted at 0, 10 and then 17, 18, 19 and 20.
        foreach (var (name, apply) in Interruptions)
        foreach (var frame in (int[])[0, length / 2, .. Enumerable.Range(length - ArrivalFrames + 1, ArrivalFrames)])
        {
            Runtime.Reset();
            StartTakeover(ability);
            Clock.Frames(frame, Frame);
            // Otherwise the mind would try again.
            Slot.onGlobalCooldownChanged += (_, _, _) => Slot.GlobalCooldown = float.MaxValue;
            apply();
            Clock.Run(1.5f, 0.05f);
            // Leftovers is lazy, but AddRange runs it here, before the next pass resets the scene
            // it reads.
            faults.AddRange(
                Leftovers().Concat(ExpectedErrors()).Select(fault => $"{name} at frame {frame} of {length}: {fault}")
            );
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private void StartTakeover(Type ability)
    {
        // Only the switch starts from inside a host; the other two abilities start from the mind
        // itself.
        var isSwitch = ability == typeof(SwitchHostAbilityState);
        Begin(Person("Golden", 0, 20, "Target"), Person("Golden", -15, 40, "First"), Person("GroupBoss", 15, 55));
        _target = Find("Target");
        var body = isSwitch ? Take("First") : Mind;
        // Puts the target on the ground 2.5 units along Z: a body at (3, 1, 4) gives (3, 0, 6.5).
        _target.MovementTransform.Position = Position(body) with { Y = 0 } + new Vector3(0, 0, 2.5f);
        RunUntil(() => Slot.IsBusyUsingAbility, 3);
        // Guards the setup: IsType wants the exact class and Single wants one running state, so a
        // different ability cannot pass unnoticed.
        Assert.IsType(ability, Scenes.FindComponents<OccupyAbilityState>().Single(state => state.IsRunning));
    }

    private void RemoveTarget()
    {
        // Removing a host would take the mind with it.
        if (Player.HostMain == _target)
            return;
        _target.StopIfNot();
        Destroy(_target.SceneObject);
    }

    private IEnumerable<string> Leftovers()
    {
        if (Slot.IsBusyUsingAbility)
            yield return "the slot is busy";
        if (Scenes.FindComponents<OccupyAbilityState>().Exists(state => state.IsRunning))
            yield return "the ability is still running";
        if (Scenes.FindComponents<GOPoolMember>().Exists(member => member.Original?.Name == "Thrown"))
            yield return "the thrown blob is still out of its pool";
        // A dead, removed or won target may keep its tags; a living one that was not won must
        // carry neither.
        if (
            Alive(_target)
            && !Health(_target).IsMinimum
            && !IsWon
            && (_target.ContainsTag("Player") || _target.ContainsTag("Occupied"))
        )
            yield return "the target is only half converted";
        if (Player.BlobParticle!.Transform.Parent is null)
            yield return "the blob is detached";
        // The checks below hold only for a living mind outside a host, so the sequence stops here
        // otherwise.
        if (Player.InsideHost || Health(Mind).IsMinimum)
            yield break;
        if (!Player.BlobParticle.SceneObject.ActiveInHierarchy)
            yield return "the mind is invisible";
        if (!Mind.GetDataSet<CharacterDataSet>().Collider!.Enabled)
            yield return "the mind has no collider";
        // One interruption ends the level, so movement is demanded only while the game mode runs.
        if (GameModeStatusProvider.IsGameModeRunning && !Mind.GetDataSet<OrdynMovementDataSet>().CanMove)
            yield return "the mind cannot move";
    }
}
