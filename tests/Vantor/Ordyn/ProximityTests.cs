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
        MBDataSetDictionaryRegistry<OrdynProximityDetectionDataSet>.AddOrCreate(watcher, "Action", near);
        watcher.BeginIfNot();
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
        watcher.GOPool.Retrieve(template)!.Tag = "Player";
        Clock.Frames(3, 0.02f);
        Assert.Same(visitor, Assert.Single(near.DetectedMainList).SceneObject);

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
}
