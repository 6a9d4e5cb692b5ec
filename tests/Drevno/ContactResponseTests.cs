using Drevno;

namespace Tests;

public sealed class ContactResponseTests : WorkshopTest
{
    [Theory]
    [InlineData("", "", null, 3)]
    [InlineData(""" "triggerOnce": true """, "", null, 1)]
    [InlineData(""" "triggerInfiniteTimes": false """, "", null, 2)]
    [InlineData(""" "onlyPlayer": true, "spesificGroup": "A" """, "Player", null, 3)]
    [InlineData(""" "onlyPlayer": true """, "Enemy", "A", 0)]
    [InlineData(""" "onlySameTag": true """, "Enemy", null, 0)]
    [InlineData(""" "onlySameTag": true, "hasGroup": true """, "Enemy", null, 3)]
    [InlineData(""" "hasGroup": true, "onlySameGroup": true, "groupName": "A", "onlyPlayer": true """, "", "A", 3)]
    [InlineData(""" "spesificGroup": "A" """, "", "B", 0)]
    [InlineData(""" "multipleSpesificGroup": true, "spesificGroupList": ["A", "B"] """, "", "B", 3)]
    [InlineData(""" "multipleSpesificGroup": true """, "", "B", 0)]
    public void Filter_tests_the_object_of_the_attached_body(string settings, string tag, string? group, int passed)
    {
        var body = new SceneObject { Tag = tag };
        body.AddComponent<Rigidbody>();
        if (group is not null)
            body.AddComponent<PhysicsInteractionGroup>().GroupName = group;
        var collider = new SceneObject("Part", body.Transform).AddComponent<BoxCollider>();
        var (controller, received) = (Make<TriggerController>(settings), new List<Collider>());
        controller.AssignListener(received.Add);
        for (var i = 0; i < 3; i++)
            controller.OnInteraction(collider);
        Assert.Equal(Enumerable.Repeat(collider, passed), received);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_collector_without_subscribers_is_destroyed_unless_a_new_one_subscribes(bool isRescued)
    {
        Make<CollectorManager>();
        var gate = Trigger("Enter");
        DestroyNow(gate.GetComponent<TriggerController>());
        Frames(2);
        if (isRescued)
            gate.GetComponent<TriggerCollector>()!.Assign(_ => { });
        Run(0.2f);
        Assert.Equal(isRescued, Alive(gate));
    }

    [Fact]
    public void An_instance_that_is_returned_twice_is_handed_out_only_once()
    {
        FillPools(marbles: 1);
        var marble = Pools.GetObject("Marble")!;
        Pools.BackToPool(marble);
        Pools.BackToPool(marble);
        Assert.False(marble.SceneObject.ActiveSelf);
        Assert.Same(marble, Pools.GetObject("Marble"));
        Assert.Null(Pools.GetObject("Marble"));
    }

    [Fact]
    public void An_instance_that_is_being_returned_is_not_handed_out()
    {
        FillPools(marbles: 1);
        var marble = Pools.GetObject("Marble")!;
        IPoolableObject? taken = null;
        marble.SceneObject.AddComponent<SceneObjectEvents>().onDisable += _ =>
        {
            Pools.BackToPool(marble);
            taken = Pools.GetObject("Marble");
        };
        Pools.BackToPool(marble);
        Assert.Null(taken);
        Assert.Same(marble, Pools.GetObject("Marble"));
        Assert.Null(Pools.GetObject("Marble"));
    }

    [Fact]
    public void A_black_hole_returns_a_pooled_object_as_it_was_and_destroys_others()
    {
        FillPools(marbles: 1);
        var marble = Pools.GetObject("Marble")!.SceneObject;
        marble.AddComponent<BoxCollider>();
        var cargo = Part("Cargo");
        var hole = Trigger("Enter", """ "T_BlackHole": { "movePosition": ".", "destroyTime": 0.2 } """);
        Run(0.1f);
        Assert.True(marble.Transform.LocalScale.X < 1);
        Assert.DoesNotContain(marble.GetComponents<Collider>(), collider => collider.Enabled);
        Run(0.2f);
        DestroyNow(hole);
        Assert.False(Alive(cargo));

        Assert.Same(marble, Pools.GetObject("Marble")!.SceneObject);
        Run(1);
        Assert.Equal(
            (Vector3.One, true, false),
            (
                marble.Transform.LocalScale,
                marble.GetComponents<Collider>().All(collider => collider.Enabled),
                marble.GetComponent<Rigidbody>()!.IsKinematic
            )
        );
    }

    [Fact]
    public void A_black_hole_leaves_a_pooled_object_to_its_next_user()
    {
        FillPools(marbles: 1);
        var marble = Pools.GetObject("Marble")!;
        var hole = Trigger("Enter", """ "T_BlackHole": { "movePosition": ".", "destroyTime": 0.3 } """);
        Run(0.1f);
        Assert.True(marble.SceneObject.Transform.LocalScale.X < 1);

        Pools.BackToPool(marble);
        Pools.GetObject("Marble");
        marble.SceneObject.Transform.Position = 9 * Vector3.UnitX;
        Run(1);
        Assert.Equal(
            (true, Vector3.One, 9 * Vector3.UnitX, true),
            (
                marble.SceneObject.ActiveSelf,
                marble.SceneObject.Transform.LocalScale,
                marble.SceneObject.Transform.Position,
                marble.SceneObject.GetComponent<Collider>()!.Enabled
            )
        );
        Assert.True(Alive(hole));
    }

    [Theory]
    [InlineData("T_Clone", "", 4, true)]
    [InlineData("T_EncapsluatedClone", """, "Collider": ".", "LayerMask": "Default" """, 4, false)]
    [InlineData("T_OrderedEncapsluatedClone", """, "Collider": ".", "LayerMask": "Default" """, 3, false)]
    public void Clone_gates_stop_at_their_limits(string type, string fields, int clones, bool stays)
    {
        FillPools(marbles: 20);
        var gate = Trigger("Enter", $$""" "{{type}}": { "cloneAmount": 4, "maxCloneAmount": 3 {{fields}} } """);
        Part("Marble");
        Frames(5);
        Part("Marble");
        Frames(5);
        Assert.Equal((clones, stays), (20 - Pools.GetPoolableCount("Marble"), Alive(gate)));
    }

    [Theory]
    [InlineData(""" "T_Force": { "Force": 50 } """, 1, 1)]
    [InlineData(""" "T_Force": { "Force": 50, "StrongerInTheCenter": true } """, 1, 4)]
    [InlineData(""" "T_Force": { "StrongerInTheCenter": true, "Size": 0 } """, 1, 0)]
    [InlineData(""" "T_SlowDown": { "SlowingEffect": 5 } """, 0.9f, 0)]
    [InlineData(""" "T_SlowDown": { "SlowingEffect": 5, "TargetSpeed": 1 } """, 1, 0)]
    public void Zones_push_and_brake_bodies(string response, float speedX, float speedZ)
    {
        var zone = Trigger("Stay", response).GetComponent<TriggerController>()!;
        var body = Part("Marble", position: new Vector3(0, 2, 0)).GetComponent<Rigidbody>()!;
        body.Velocity = Vector3.UnitX;
        zone.OnInteraction(body.GetComponent<Collider>()!);
        Frames(1);
        AssertNear(new Vector3(speedX, 0, speedZ), body.Velocity);
    }

    [Fact]
    public void Contacts_reach_responses_without_allocating()
    {
        Physics.Gravity = -Vector3.UnitY;
        var floor = Make<CollisionController>(
            """ "selfInteractionControl": true """,
            """ "BoxCollider": {}, "CollisionStayCollector": {}, "C_EngineEvent": {}, """
        );
        Part("Marble", position: new Vector3(0, 0.72f, 0));
        Frames(20);
        Assert.Equal(0, Memory.AllocatedBy(5, () => Frames(1)));
        Assert.True(floor.TriggerCount > 10);
    }

    [Fact]
    public void A_2D_body_lands_on_2D_ground_only_and_stays_in_its_plane()
    {
        Physics.Gravity = -10 * Vector3.UnitY;
        var ground = Make<Collision2DController>(
            """ "selfInteractionControl": true """,
            """ "Collider2D": { "_size": [20, 1] }, "Collision2DEnterCollector": {}, """
        );
        var draft = Make<Trigger2DController>(
            """ "selfInteractionControl": true """,
            """ "Collider2D": { "_size": [20, 2], "_isTrigger": true }, "Trigger2DEnterCollector": {}, """
        );
        var solid = Copy("Levels/Props/Platform", position: new Vector3(0, 2, 1));
        var gate = Trigger("Enter", position: new Vector3(0, 1, 1)).GetComponent<TriggerController>()!;
        var puck = Part("Puck", """ "Rigidbody": { "_bounciness": 0 } """, new Vector3(0, 3, 1));
        Run(2);

        AssertNear(new Vector3(0, 0.73f, 1), puck.Transform.Position with { X = 0 }, 0.03f);
        Assert.Equal((1, 1, 0), (ground.TriggerCount, draft.TriggerCount, gate.TriggerCount));
        Assert.True(Physics.Raycast(new Vector3(0, -5, 1), Vector3.UnitY, out var hit));
        Assert.Same(solid, hit.Collider!.SceneObject);
    }

    [Fact]
    public void A_state_and_a_signal_response_listen_only_while_they_are_active()
    {
        Resources.AddText("Touched", """{ "asset": { "type": "EventSignalContainer" } }""");
        var gate = Trigger(
            "Enter",
            """
            "T_EventSignal": { "_eventSignalContainer": "Touched" },
            "CountingTriggerState": {},
            "EventSignalEngineEventResponse": { "_signals": { "Touched": [{ "on": ".:CountingTriggerState", "call": "CountSignal" }] } }
            """
        );
        var (state, signals) = (
            gate.GetComponent<CountingTriggerState>()!,
            gate.GetComponent<EventSignalEngineEventResponse>()!
        );
        foreach (var isActive in new[] { true, false, true })
        {
            signals.Enabled = isActive;
            if (isActive)
                state.CheckoutEnter(null);
            else
                state.CheckoutExit();
            gate.GetComponent<TriggerController>()!.OnInteraction(gate.GetComponent<Collider>()!);
        }
        Assert.Equal((2, 2), (state.Contacts, state.Signals));
    }
}

public sealed class CountingTriggerState : MonoStateTriggerResponse
{
    public int Contacts { get; private set; }

    public int Signals { get; private set; }

    public void CountSignal() => Signals++;

    protected override void OnResponse(Collider interaction) => Contacts++;
}
