/*
 * Checks which events a TriggerDetector raises when a visitor overlaps its zone. Detector builds
 * the zone and records plain events with the name of the collider and described events with the
 * name of its owner, each kind switched on by its own field. Both objects start at the origin, so
 * the first frame brings the enter, and moving the visitor away brings the exit in the next.
 */
namespace Tests;

public sealed class TriggerDetectorTests : EngineTest
{
    private readonly List<string> _recorded = [];

    /// <summary>
    /// The visitor's collider is on Guard but belongs to another object, so the prefix and the name
    /// together show which kind of event was raised. When both are on, the plain one comes first.
    /// </summary>
    [Theory]
    [InlineData(true, false, "plain Guard, plain -Guard")]
    [InlineData(false, true, "owner Boss1, owner -Boss1")]
    [InlineData(true, true, "plain Guard, owner Boss1, plain -Guard, owner -Boss1")]
    [InlineData(false, false, "")]
    public void Detector_raises_the_enabled_enter_and_exit_events(bool plain, bool described, string recorded)
    {
        var detector = Detector(plain, described);
        var guard = Visitor();
        Runtime.Frame(0.04f);
        guard.Transform.Position = new Vector3(9, 0, 0);
        Runtime.Frame(0.04f);

        Assert.Equal(recorded, string.Join(", ", _recorded));
        Assert.Same(detector.GetComponent<BoxCollider>(), detector.Collider);
    }

    [Fact]
    public void Ignored_colliders_raise_no_events()
    {
        // Ignored before the first frame, because the visitor already overlaps the zone and would
        // enter in that frame.
        Detector(true, true).IgnoredColliders.Add(Visitor().GetComponent<SphereCollider>()!);
        Runtime.Frame(0.04f);

        Assert.Empty(_recorded);
    }

    [Theory]
    [InlineData("Door", true)]
    [InlineData("Wall", false)]
    public void Moving_trigger_notifies_inverse_detectors_with_an_allowed_tag(string tag, bool isReported)
    {
        var key = Detector(false, false).SceneObject;
        Authored.With(key.GetComponent<TriggerDetector>()!, "_useDefault", true);
        Authored.With(
            key.AddComponent<TriggerDetectorInverseNotifier>(),
            "_allowedTagList",
            new List<string> { "Door" }
        );
        var door = Visitor();
        door.Tag = tag;
        // Stays null unless the inverse detector is notified. What it receives is the collider of
        // the zone, not its own, and Wall is missing from the allowed tags.
        Collider? met = null;
        door.AddComponent<TriggerDetectorInverse>().onTriggerEnter += other => met = other;
        Runtime.Frame(0.04f);

        Assert.Equal(isReported ? key.GetComponent<BoxCollider>() : null, met);
    }

    private TriggerDetector Detector(bool plain, bool described)
    {
        var zoneObject = new SceneObject("Zone");
        zoneObject.AddComponent<BoxCollider>().IsTrigger = true;
        var detector = zoneObject.AddComponent<TriggerDetector>();
        Authored.With(detector, "_useDefault", plain);
        Authored.With(detector, "_useArgEvent", described);
        detector.onTriggerEnter += other => _recorded.Add($"plain {other.Name}");
        detector.onTriggerExit += other => _recorded.Add($"plain -{other.Name}");
        detector.onArgTriggerEnter += args => _recorded.Add($"owner {args.CollidedMain?.Name}");
        detector.onArgTriggerExit += args => _recorded.Add($"owner -{args.CollidedSceneObject?.Name}");
        return detector;
    }

    private static SceneObject Visitor()
    {
        var guard = new SceneObject("Guard");
        guard.AddComponent<SphereCollider>();
        guard.AddComponent<Rigidbody>().IsKinematic = true;
        // The owner is a separate object, not a parent of Guard, so the described events can find
        // it only through this pointer.
        guard
            .AddComponent<ColliderOwnerPointer>()
            .SetInitialOwner(new SceneObject("Boss").AddComponent<CustomMainBehaviour>());
        return guard;
    }
}
