using System.Collections;

namespace Tests;

public sealed class LifeCycleStormTests : EngineTest
{
    /// <summary>Objects that switch, move, copy and destroy each other at random, inside every kind of call.</summary>
    [Theory]
    [InlineData(1014)]
    [InlineData(2)]
    [InlineData(3000)]
    [InlineData(4001)]
    public void Whatever_objects_do_to_each_other_each_of_them_lives_its_life_in_order(int seed)
    {
        Rng.Seed(seed);
        Stormy.Begin();
        for (var i = 0; i < 30; i++)
            Stormy.Make();
        for (var frame = 0; frame < 600; frame++)
        {
            Runtime.Frame(0.02f);
            Stormy.Check();
            if (Stormy.Count < 20)
                Stormy.Make();
        }
        Assert.True(Stormy.Count > 0);
        Runtime.Reset();
        Assert.Equal(0, Stormy.Count);
        Assert.Empty(Stormy.Faults);
        ExpectError("can't be put below itself");
    }
}

/// <summary>Does something to any other of its kind in every third call, and notes calls that come out of turn.</summary>
public sealed class Stormy : Component, IFrameTick, IStepTick, IAfterFrameTick
{
    private const int Most = 200;
    private static readonly List<Stormy> Living = [];
    private static int _depth;

    private bool _isCreated;
    private bool _isOn;
    private bool _isStarted;
    private bool _isMissing;

    public static List<string> Faults { get; } = [];

    public static int Count => Living.Count;

    public static void Begin()
    {
        Living.Clear();
        Faults.Clear();
    }

    public static void Make()
    {
        var parent = Living.Count > 0 && Rng.Value < 0.6f ? Any().Transform : null;
        new SceneObject("storm", parent).AddComponent<Stormy>();
    }

    /// <summary>Between frames: who counts as active is on, and nobody holds a destroyed child.</summary>
    public static void Check()
    {
        foreach (var one in Living)
        {
            one.Expect(!one.IsDestroyed && !one._isMissing, "is listed but gone");
            one.Expect(one._isOn == one.IsActiveAndEnabled, $"is on: {one._isOn}");
            one.Expect(one.Transform.Children.All(child => !child.IsDestroyed), "has a destroyed child");
            one.Expect(one.Transform.Root.SceneObject.Scene is not null, "is in no scene");
        }
    }

    public void FrameTick() => Tick();

    public void StepTick() => Tick();

    public void AfterFrameTick() => Tick();

    protected override void WhenCreated()
    {
        Expect(!_isCreated && !_isOn, "is created twice");
        _isCreated = true;
        Living.Add(this);
        Storm();
    }

    protected override void WhenEnabled()
    {
        Expect(_isCreated && !_isOn && !_isMissing, "is enabled out of turn");
        _isOn = true;
        StartRoutine(Steps());
        Storm();
    }

    protected override void WhenStarted()
    {
        Expect(_isOn && !_isStarted && !_isMissing, "is started out of turn");
        _isStarted = true;
        Storm();
    }

    protected override void WhenDisabled()
    {
        Expect(_isOn && !_isMissing, "is disabled out of turn");
        _isOn = false;
        Storm();
    }

    protected override void WhenDestroyed()
    {
        Expect(_isCreated && !_isOn && !_isMissing, "is destroyed out of turn");
        _isMissing = true;
        Living.Remove(this);
        Storm();
    }

    private IEnumerator Steps()
    {
        while (true)
        {
            Expect(!_isMissing && SceneObject.ActiveInHierarchy, "has a routine left over");
            yield return Rng.Value < 0.5f ? null : Wait.PhysicsStep;
            if (Rng.Value < 0.05f)
                StopAllRoutines();
        }
    }

    private void Tick()
    {
        Expect(_isOn && _isStarted && !_isMissing, "ticks out of turn");
        if (Rng.Value < 0.1f)
            Storm();
    }

    private static Stormy Any() => Living[Rng.Range(0, Living.Count)];

    private void Storm()
    {
        if (Living.Count == 0 || _depth > 3 || Rng.Value > 0.33f)
            return;
        _depth++;
        var other = Rng.Value < 0.3f && !_isMissing ? this : Any();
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
                other.Transform.SetParent(Rng.Value < 0.5f ? null : Any().Transform);
                break;
            case 6 when Count < Most:
                other.SceneObject.AddComponent<Stormy>();
                break;
            case 7 when Count < Most && other.Transform.ChildCount < 4:
                Instantiate(other.SceneObject, Rng.Value < 0.5f ? null : Any().Transform);
                break;
            case 8 when Count < Most:
                Make();
                break;
        }
        _depth--;
    }

    private void Expect(bool holds, string fault)
    {
        if (!holds)
            Faults.Add($"{Time.FrameCount}: {fault}");
    }
}
