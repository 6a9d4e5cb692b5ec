/*
 * Breaks off abilities at sampled frames and looks for anything that stays behind.
 * InterruptThroughout first plays an entry undisturbed to learn its length in frames, then replays
 * it from a reset for each interruption and sample. After the interruption it lets time pass,
 * collects what Leftovers and the error log report, and asserts once at the end. Whatever is added
 * to the interruptions must therefore work on a fresh duel at any frame.
 */
using Game;

namespace Tests;

/// <summary>Every entry of the arsenal, interrupted in every way at frames throughout its duration.</summary>
[Trait("Speed", "Slow")]
public sealed class InterruptionTests : DuelTest
{
    private const int Samples = 4;

    /// <summary>Covers projectiles that are still in flight when the slot is released.</summary>
    private const int FramesAfterTheEnd = 15;

    /// <summary>
    /// Objects made from prefabs in these folders must be back in their pool once everything has
    /// settled.
    /// </summary>
    private static readonly string[] TransientFolders = ["Abilities/", "Shots/", "Effects/", "Disables/"];

    /// <summary>
    /// The actions read User, Target and Enemy when they are called, so they act on the duel that
    /// was started last.
    /// </summary>
    private (string Name, Action Apply)[] Interruptions =>
        [
            ("user dies", () => Kill(User)),
            ("target dies", () => Kill(Target)),
            ("the mind changes sides", ChangeSides),
            ("user is frozen", () => Freeze(User)),
            ("target is frozen", () => Freeze(Target)),
            ("the enemy is deactivated", () => Deactivate(Enemy)),
            ("the enemy is destroyed", () => Deactivate(Enemy, destroy: true)),
            ("the level ends", EndLevel),
        ];

    public static TheoryData<int> Entries()
    {
        // Reset comes before the arsenal is read. Entries without a prefab are left out, as they
        // have no ability to interrupt.
        Runtime.Reset();
        return [.. Enumerable.Range(0, Arsenal.Count).Where(entry => Arsenal[entry].AbilityPrefab is not null)];
    }

    [Theory]
    [MemberData(nameof(Entries))]
    public void Interrupted_ability_leaves_nothing_behind(int entry) => InterruptThroughout(entry);

    [Theory]
    [InlineData("Abilities/Thorns/Player")]
    [InlineData("Abilities/Throw")]
    public void Interrupted_ability_of_a_host_object_leaves_nothing_behind(string template)
    {
        // Has to be set before the first duel starts. As a function it loads the prefab when
        // called, not once for all the resets that follow.
        Substitute = () => Resources.Load<SceneObject>(template)!;
        InterruptThroughout(0);
    }

    private void InterruptThroughout(int entry)
    {
        StartDuel(entry);
        var start = Time.FrameCount;
        RunUntil(() => !Slot.IsBusyUsingAbility);
        var length = (int)(Time.FrameCount - start) + FramesAfterTheEnd;

        var faults = new List<string>();
        // With a length of 96, the first interruption strikes at frames 0, 30, 62 and 94, and the
        // last of the eight at 0, 2, 34 and 66. Negative results are raised to 0.
        foreach (var (index, (name, apply)) in Interruptions.Index())
            for (var sample = 0; sample < Samples; sample++)
            {
                // The first frame always; the others shift from one interruption to the next.
                var frame = (int)Math.Max(0, (sample - (index + 0.5f) / Interruptions.Length) * length / (Samples - 1));
                Runtime.Reset();
                StartDuel(entry);
                Clock.Frames(frame, Frame);
                apply();
                // Gives effects, flights and disables time to end by themselves, so that only what
                // is really stuck gets reported.
                Clock.Run(6, 0.05f);
                faults.AddRange(
                    Leftovers()
                        .Concat(ExpectedErrors().Select(error => error[..Math.Min(error.Length, 300)]))
                        .Select(fault => $"{name} at frame {frame}: {fault}")
                );
            }
        // Faults are gathered over all samples, so one failure shows up to six different ones with
        // their interruption and frame.
        Assert.True(faults.Count == 0, $"Entry {entry}\n{string.Join('\n', faults.Distinct().Take(6))}");
    }

    /// <summary>
    /// Runs lazily, so it has to be enumerated before the next reset; AddRange does that at once.
    /// </summary>
    private IEnumerable<string> Leftovers()
    {
        foreach (var person in new[] { User, Target }.Where(Alive))
        {
            if (
                RQAttributes.GetBaseBodyAbilityUsage(person).IsBusyUsingAbility
                || RQAttributes.GetUpperBodyAbilityUsage(person).IsBusyUsingAbility
            )
                yield return $"{person.Name} is busy";
            // A stopped or dead person must still have free slots, but its disables and pose are
            // not judged.
            if (!person.IsRunning || IsDead(person))
                continue;
            if (
                person.GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab is { Name: not "LevelEnd" } disable
            )
                yield return $"{person.Name} is disabled by {disable.Name}";
            if (person.GetDataSet<CharacterDataSet>().Clipster.Layers[2] is { Current: not null, Weight: > 0 })
                yield return $"{person.Name} keeps the ability's pose";
        }
        if (Scenes.FindComponent<Grenade>() is not null)
            yield return "a grenade never exploded";
        // A smart arrow whose moving object has no parent is still detached from its owner.
        if (
            Scenes
                .FindComponents<SmartArrowGoToTargetState>()
                .Exists(flight => flight.MoveObject.Transform.Parent is null)
        )
            yield return "a smart arrow never came home";
        var transient = TransientFolders
            .SelectMany(folder => Resources.LoadAll<SceneObject>(folder.TrimEnd('/')))
            .ToHashSet();
        // Inactive objects are searched too, because the pool's own flag decides, not whether the
        // object is visible. LevelEnd is exempt, as it may rightly remain after the level ends.
        foreach (var member in Scenes.FindComponents<GOPoolMember>(includeInactive: true))
            if (
                member.PoolMembership.IsActive
                && transient.Contains(member.Original)
                && member.Original.Name != "LevelEnd"
            )
                yield return $"{member.Name} is still out of its pool";
    }

    private static void Kill(IMainBehaviour main) => Health(main).SetCurrentMinimum();

    /// <summary>The mind leaves its host and takes over the opponent.</summary>
    private void ChangeSides()
    {
        // Kept before the host is killed, since the change of sides may alter what Enemy returns.
        // An opponent who is already dead is not taken over.
        var next = Enemy;
        Raise("Levels/Signals/ForceKillHost");
        Runtime.Frame(Frame);
        if (!Health(next).IsMinimum)
            Take(next == User ? "User" : "Target");
    }

    private static void Freeze(IMainBehaviour main)
    {
        var receiver = main.GetDataSet<OrdynDisableReceiverDataSet>();
        receiver.ActiveDisablePrefab = Resources.Load<SceneObject>("Disables/Freeze");
        // Time advances while the freeze is active, so the ability meets both the start and the
        // end of it.
        Run(0.3f);
        receiver.ActiveDisablePrefab = null;
    }

    /// <summary>Deactivates the main, as a pool does.</summary>
    private static void Deactivate(IMainBehaviour main, bool destroy = false)
    {
        // The main is stopped while its object is still active, and destruction comes last.
        main.StopIfNot();
        main.SceneObject.SetActive(false);
        if (destroy)
            Destroy(main.SceneObject);
    }
}
