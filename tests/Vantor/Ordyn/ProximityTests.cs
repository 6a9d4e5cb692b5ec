/*
 * Checks which mains a proximity state lists as detected while their colliders enter, leave or
 * vanish from a trigger sphere. Watch builds the watcher and returns it with the data set that
 * holds the list and raises the added event. The tests then spawn visitors from inline or
 * registered templates, change them, and let three frames of 0.02 s pass before reading the list,
 * so that the collider changes have been processed. A position of x = 9 serves as "outside", since
 * the sensor's radius is 2.
 */
namespace Tests;

public sealed class ProximityTests() : LevelTest(""" "Empty": {} """)
{
    [Theory]
    [InlineData("leaves")]
    [InlineData("leaves with another tag")]
    [InlineData("returns to its pool")]
    [InlineData("is destroyed")]
    public void Detected_main_is_dropped_when_it_becomes_undetectable(string goes)
    {
        // The watcher comes first because the visitors are taken from its own pool, and the pool
        // case later returns one to it.
        var (watcher, near) = Watch();
        Resources.AddText(
            "Test/Visitor",
            """
            { "template": { "tag": "Enemy", "components": {
                "RQMain": {}, "GOPoolMember": {}, "Rigidbody": { "_isKinematic": true }, "SphereCollider": {}
            } } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Visitor")!;
        var visitor = watcher.GOPool!.Retrieve(template)!;
        // A second visitor at the same place gets a tag outside the accepted list, so the Single
        // check below also proves that the tag filter works.
        watcher.GOPool.Retrieve(template)!.Tag = "Player";
        Clock.Frames(3, 0.02f);
        Assert.Same(visitor, Assert.Single(near.DetectedMainList).SceneObject);

        // This case changes the tag and then also reaches the final else, which moves the visitor
        // out. It leaves with a tag that is no longer accepted and must still be dropped.
        if (goes == "leaves with another tag")
            visitor.Tag = "Player";
        if (goes == "returns to its pool")
            visitor.GetComponent<GOPoolMember>()!.ReturnPool();
        else if (goes == "is destroyed")
            Destroy(visitor);
        else
            visitor.Transform.Position = new Vector3(9, 0, 0);
        Clock.Frames(3, 0.02f);

        Assert.Empty(near.DetectedMainList);
    }

    /// <summary>
    /// Arm and Leg carry the accepted tag and Shield does not, while their pointers name the root
    /// as owner. Three colliders therefore stand for one main, which is listed once.
    /// </summary>
    [Fact]
    public void Main_stays_detected_while_an_accepted_collider_of_it_is_inside()
    {
        var (watcher, near) = Watch();
        var visitor = InlineTemplate.Spawn(
            """
            "components": { "RQMain": {}, "Rigidbody": { "_isKinematic": true } },
            "children": {
                "Arm": { "tag": "Enemy", "components": { "SphereCollider": {}, "ColliderOwnerPointer": { "_initialOwner": "/" } } },
                "Leg": { "tag": "Enemy", "components": { "SphereCollider": {}, "ColliderOwnerPointer": { "_initialOwner": "/" } } },
                "Shield": { "components": { "SphereCollider": {}, "ColliderOwnerPointer": { "_initialOwner": "/" } } }
            }
            """
        );
        Clock.Frames(3, 0.02f);
        Assert.Single(near.DetectedMainList);

        // Shield was not accepted on entry, so its exit must not count against the main.
        visitor.Transform.Find("Shield")!.Position = new Vector3(9, 0, 0);
        Clock.Frames(3, 0.02f);
        Assert.Single(near.DetectedMainList);

        // Arm goes out and comes back while Leg stays inside. Neither the exit nor the second
        // entry may remove the main or list it twice.
        foreach (var position in new[] { new Vector3(9, 0, 0), visitor.Transform.Position })
        {
            visitor.Transform.Find("Arm")!.Position = position;
            Clock.Frames(3, 0.02f);
            Assert.Single(near.DetectedMainList);
        }

        // Disabling a collider takes it out without any movement, and Leg still holds the main in
        // the list.
        visitor.Transform.Find("Arm")!.GetComponent<Collider>()!.Enabled = false;
        Clock.Frames(3, 0.02f);
        Assert.Single(near.DetectedMainList);

        watcher.StopIfNot();
        visitor.Transform.Find("Leg")!.GetComponent<Collider>()!.Enabled = false;
        watcher.BeginIfNot();
        Clock.Frames(3, 0.02f);
        Assert.Single(near.DetectedMainList);
    }

    /// <summary>
    /// The boolean chooses when the visitor reappears: between frames, or inside the added event
    /// while the detection is still being reported.
    /// </summary>
    [Theory]
    [InlineData("returns to its pool", false)]
    [InlineData("returns to its pool", true)]
    [InlineData("is deactivated", false)]
    [InlineData("is deactivated", true)]
    [InlineData("disables its colliders", false)]
    public void Main_that_reappears_elsewhere_within_the_frame_is_dropped(string goes, bool byListener)
    {
        var (watcher, near) = Watch();
        Resources.AddText(
            "Test/Visitor",
            """
            { "template": {
                "tag": "Enemy",
                "components": { "RQMain": {}, "GOPoolMember": {}, "Rigidbody": { "_isKinematic": true }, "SphereCollider": {} },
                "children": { "Arm": { "tag": "Enemy", "components": { "SphereCollider": {}, "ColliderOwnerPointer": { "_initialOwner": "/" } } } }
            } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Visitor")!;
        var detections = 0;
        // The counter subscribes before the listener that calls Reappear, so the detection is
        // counted before the visitor is disturbed.
        near.onDetectedAdded += (_, _) => detections++;
        if (byListener)
            near.onDetectedAdded += (_, main) => Reappear(main.SceneObject);
        var visitor = watcher.GOPool!.Retrieve(template)!;
        Clock.Frames(3, 0.02f);
        // In the listener cases Reappear has already run here, so a count of 1 also shows that the
        // return was not taken for a second detection.
        Assert.Equal(1, detections);
        if (!byListener)
            Reappear(visitor);
        Clock.Frames(3, 0.02f);
        Assert.Empty(near.DetectedMainList);

        // One collider comes back and leaves again.
        visitor.Transform.Find("Arm")!.Position = Vector3.Zero;
        Clock.Frames(3, 0.02f);
        visitor.Transform.Find("Arm")!.Position = new Vector3(9, 0, 0);
        Clock.Frames(3, 0.02f);
        Assert.Empty(near.DetectedMainList);

        // Switches the main off and on again with no frame between, then moves it out of range.
        // Looking at its state once a frame would show an active main and miss the gap.
        void Reappear(SceneObject main)
        {
            if (goes == "returns to its pool")
            {
                main.GetComponent<GOPoolMember>()!.ReturnPool();
                // The pool has to hand back the same object, otherwise the case would test a new
                // visitor and not a reappearing one.
                Assert.Same(main, watcher.GOPool!.Retrieve(template));
            }
            else if (goes == "is deactivated")
            {
                main.SetActive(false);
                main.SetActive(true);
            }
            else
            {
                foreach (var collider in main.GetComponentsInChildren<Collider>())
                {
                    collider.Enabled = false;
                    collider.Enabled = true;
                }
            }
            main.Transform.Position = new Vector3(9, 0, 0);
        }
    }

    /// <summary>
    /// Spawns a watcher whose child sensor is a trigger sphere, and wires a data set that accepts
    /// the tag "Enemy" to that sensor.
    /// </summary>
    private static (IMainBehaviour Watcher, OrdynProximityDetectionDataSet Near) Watch()
    {
        var watcher = InlineTemplate
            .Spawn(
                """
                "components": { "RQMain": { "_running": "." }, "OrdynProximityDetectionState": { "_proximityDataKey": "Abilities/Keys/Action" } },
                "children": { "Sensor": { "components": { "SphereCollider": { "_isTrigger": true, "_radius": 2 }, "TriggerDetector": {} } } }
                """
            )
            .GetComponent<IMainBehaviour>()!;
        var near = Authored.With(new OrdynProximityDetectionDataSet(), "_acceptedTags", new List<string> { "Enemy" });
        Authored.With(near, "_triggerDetector", watcher.GetComponentInChildren<TriggerDetector>());
        watcher.InitializeIfNot();
        // The data set is registered after initialisation and before the begin, so it is in place
        // under its key when the running state starts.
        MBDataSetDictionaryRegistry<OrdynProximityDetectionDataSet>.AddOrCreate(watcher, "Action", near);
        watcher.BeginIfNot();
        return (watcher, near);
    }
}
