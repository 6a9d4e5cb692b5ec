/*
 * Checks how a DetectionState raises and lowers the percentage of a main near its sphere. Watch
 * builds and enters a state that writes to the percentage dictionary it is given, while the states
 * of a test share _trackers, which counts how many of them hold a main. Noticing supplies the
 * rates: up by 0.2 per second while the main is being known, down by 0.1 otherwise.
 */
namespace Tests;

public sealed class GradualDetectionTests : DetectionTest
{
    private readonly MainToIntDictionary _trackers = [];

    [Fact]
    public void Main_is_detected_while_it_is_near_and_dropped_at_zero()
    {
        var (near, far) = (new MainToFloatDictionary(), new MainToFloatDictionary());
        Watch(radius: 2, near);
        Watch(radius: 8, far);
        var visitor = Visitor("A");
        // Has a collider but no main, so it must not appear among the tracked entries.
        new SceneObject("Rock").AddComponent<BoxCollider>();

        Move(visitor, Vector3.Zero);
        Clock.Run(3);
        Assert.Equal(0.6f, near[visitor], 0.02f);
        Assert.Equal(2, Assert.Single(_trackers).Value);

        // Five units away is outside the radius of 2 but inside that of 8. Near falls from 0.6 by
        // 0.55 in 5.5 seconds and is still listed, then reaches zero within the next second, while
        // far climbs and is held at 1.
        Move(visitor, new Vector3(5, 0, 0));
        Clock.Run(5.5f);
        Assert.Single(near);
        Clock.Run(1);
        Assert.Empty(near);
        Assert.Equal((1, 1), (far[visitor], _trackers[visitor]));

        visitor.StopIfNot();
        Assert.Empty(far);
        Assert.Empty(_trackers);
    }

    [Fact]
    public void Mains_may_be_stopped_in_the_middle_of_a_pass()
    {
        var percentages = new MainToFloatDictionary();
        var state = Watch(radius: 2, percentages);
        MonoActor[] visitors = [Visitor("A"), Visitor("B")];
        foreach (var visitor in visitors)
            Move(visitor, Vector3.Zero);
        Assert.Equal(2, percentages.Count);

        // Set only once both visitors are listed. It runs inside the percentage update, so both
        // mains stop while the state is still working through its entries.
        state.OnPass = () => Array.ForEach(visitors, visitor => visitor.StopIfNot());
        Clock.Frames(1);

        Assert.Empty(percentages);
    }

    private Noticing Watch(float radius, MainToFloatDictionary percentages)
    {
        var sphere = Authored.Make<OverlapSphereDetection>(("_radius", radius), ("_layer", LayerMask.Everything));
        var state = Authored.Make<Noticing>(
            ("_detectionComponent", new VarField<DetectionComponentCVK, DetectionComponent>(sphere)),
            (
                "_relatedKnowProcessDictionary",
                new VarField<MainToFloatDictionaryCVK, MainToFloatDictionary>(percentages)
            ),
            ("_processDictionary", new VarField<MainToIntDictionaryCVK, MainToIntDictionary>(_trackers))
        );
        state.CheckoutEnter(Owner);
        return state;
    }

    private record struct Notice(float DetectionPercentage, bool IsBeingKnown) : IDetectionStateArg;

    private sealed class Noticing : DetectionState<Notice>
    {
        public Action? OnPass;

        protected override bool EvaluateMainAndCreateInitialArgs(IMainBehaviour main, out Notice createdArgs)
        {
            createdArgs = new(0, true);
            return true;
        }

        protected override float UpdateDetectionPercentage(IMainBehaviour main, Notice args)
        {
            OnPass?.Invoke();
            return args.DetectionPercentage + Time.Delta * (args.IsBeingKnown ? 0.2f : -0.1f);
        }
    }
}
