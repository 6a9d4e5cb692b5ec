/*
 * Runs the engine for 600 frames while components change each other at random, then requires that
 * no callback came out of order. Each RandomMutator notes its own callbacks in flags, and Expect
 * turns a mismatch into an entry in Faults, which the test reads only at the end. The list of
 * instances, the faults and the nesting depth are static and shared by all instances, so Begin
 * must run before the first Make. Instances join the list in WhenCreated and leave it in
 * WhenDestroyed.
 */
using System.Collections;

namespace Tests;

public sealed class LifeCycleStormTests : EngineTest
{
    /// <summary>
    /// Objects toggle, reparent, copy and destroy each other at random, inside every kind of callback.
    /// </summary>
    [Theory]
    [InlineData(1014)]
    [InlineData(2)]
    [InlineData(3000)]
    [InlineData(4001)]
    public void Callbacks_stay_in_order_under_random_changes_to_the_hierarchy(int seed)
    {
        // Seeded before the first random choice, so that a failing seed can be replayed.
        Rng.Seed(seed);
        RandomMutator.Begin();
        for (var i = 0; i < 30; i++)
            RandomMutator.Make();
        for (var frame = 0; frame < 600; frame++)
        {
            Runtime.Frame(0.02f);
            RandomMutator.Check();
            // Tops up by at most one object per frame, so the storm does not die out.
            if (RandomMutator.Count < 20)
                RandomMutator.Make();
        }
        Assert.True(RandomMutator.Count > 0);
        Runtime.Reset();
        // Callbacks can still spawn objects during the reset, and those must be gone as well.
        Assert.Equal(0, RandomMutator.Count);
        Assert.Empty(RandomMutator.Faults);
        // Random reparenting sometimes picks the object itself or one of its descendants, so this
        // error is bound to be logged.
        ExpectError("can't be parented to itself or a descendant");
    }
}

/// <summary>
/// Randomly changes another instance in every third callback, and records callbacks that arrive out of order.
/// </summary>
public sealed class RandomMutator : Component, IFrameTick, IStepTick, IAfterFrameTick
{
    /// <summary>
    /// Checked before something is added. Copying an object that carries several mutators can still
    /// go past it.
    /// </summary>
    private const int MaxCount = 200;
    private static readonly List<RandomMutator> Instances = [];
    /// <summary>
    /// Counts Mutate calls nested through callbacks, across all instances. It stops at four levels,
    /// which bounds the recursion.
    /// </summary>
    private static int _depth;

    private bool _isCreated;
    private bool _isEnabled;
    private bool _isStarted;
    private bool _wasDestroyed;

    public static List<string> Faults { get; } = [];

    public static int Count => Instances.Count;

    public static void Begin()
    {
        Instances.Clear();
        Faults.Clear();
    }

    public static void Make()
    {
        // The count is tested first because RandomInstance needs at least one entry.
        var parent = Instances.Count > 0 && Rng.Value < 0.6f ? RandomInstance().Transform : null;
        new SceneObject("storm", parent).AddComponent<RandomMutator>();
    }

    /// <summary>
    /// Checks between frames that each enabled state matches the callbacks received and that no object has a destroyed
    /// child.
    /// </summary>
    public static void Check()
    {
        // Expect only writes to Faults, so the list does not change during the loop.
        foreach (var instance in Instances)
        {
            instance.Expect(!instance.IsDestroyed && !instance._wasDestroyed, "is listed but destroyed");
            instance.Expect(instance._isEnabled == instance.IsActiveAndEnabled, $"is enabled: {instance._isEnabled}");
            instance.Expect(instance.Transform.Children.All(child => !child.IsDestroyed), "has a destroyed child");
            instance.Expect(instance.Transform.Root.SceneObject.Scene is not null, "is in no scene");
        }
    }

    public void FrameTick() => Tick();

    public void StepTick() => Tick();

    public void AfterFrameTick() => Tick();

    protected override void WhenCreated()
    {
        Expect(!_isCreated && !_isEnabled, "is created twice");
        _isCreated = true;
        Instances.Add(this);
        Mutate();
    }

    protected override void WhenEnabled()
    {
        Expect(_isCreated && !_isEnabled && !_wasDestroyed, "is enabled out of order");
        _isEnabled = true;
        // Starts another routine each time the component is enabled, so several can run at once.
        StartRoutine(Steps());
        Mutate();
    }

    protected override void WhenStarted()
    {
        // The started flag is never reset, so a second start after being enabled again counts as a
        // fault.
        Expect(_isEnabled && !_isStarted && !_wasDestroyed, "is started out of order");
        _isStarted = true;
        Mutate();
    }

    protected override void WhenDisabled()
    {
        Expect(_isEnabled && !_wasDestroyed, "is disabled out of order");
        _isEnabled = false;
        Mutate();
    }

    protected override void WhenDestroyed()
    {
        Expect(_isCreated && !_isEnabled && !_wasDestroyed, "is destroyed out of order");
        _wasDestroyed = true;
        // Removed before mutating, so that a destroyed component can no longer be picked.
        Instances.Remove(this);
        Mutate();
    }

    private IEnumerator Steps()
    {
        while (true)
        {
            // Tests the object's activity and not the component's flag: a routine may outlive
            // disabling the component, but not deactivating its object.
            Expect(!_wasDestroyed && SceneObject.ActiveInHierarchy, "has a routine left over");
            yield return Rng.Value < 0.5f ? null : Wait.PhysicsStep;
            if (Rng.Value < 0.05f)
                StopAllRoutines();
        }
    }

    private void Tick()
    {
        Expect(_isEnabled && _isStarted && !_wasDestroyed, "ticks out of order");
        // With the one in three chance inside Mutate, about 3% of ticks change something.
        if (Rng.Value < 0.1f)
            Mutate();
    }

    private static RandomMutator RandomInstance() => Instances[Rng.Range(0, Instances.Count)];

    private void Mutate()
    {
        if (Instances.Count == 0 || _depth > 3 || Rng.Value > 0.33f)
            return;
        _depth++;
        var other = Rng.Value < 0.3f && !_wasDestroyed ? this : RandomInstance();
        // A case whose condition fails does nothing, so near the limit the destroying cases
        // outweigh the adding ones.
        switch (Rng.Range(0, 9))
        {
            case 0:
                Destroy(other.SceneObject);
                break;
            case 1:
                DestroyNow(Rng.Value < 0.5f ? other : other.SceneObject);
                break;
            case 2 or 3:
                other.SceneObject.SetActive(!other.SceneObject.ActiveSelf);
                break;
            case 4:
                other.Enabled = !other.Enabled;
                break;
            case 5:
                other.Transform.SetParent(Rng.Value < 0.5f ? null : RandomInstance().Transform);
                break;
            case 6 when Count < MaxCount:
                other.SceneObject.AddComponent<RandomMutator>();
                break;
            case 7 when Count < MaxCount && other.Transform.ChildCount < 4:
                Instantiate(other.SceneObject, Rng.Value < 0.5f ? null : RandomInstance().Transform);
                break;
            case 8 when Count < MaxCount:
                Make();
                break;
        }
        _depth--;
    }

    private void Expect(bool condition, string fault)
    {
        if (!condition)
            Faults.Add($"{Time.FrameCount}: {fault}");
    }
}
