/*
 * Checks which contact callbacks the physics world raises, for whom and in what order. Tests place
 * bodies, solids and trigger zones, advance the simulation in short runs, and move or change
 * objects between them. `Recorder` components turn the callbacks they receive into texts of the
 * form "own verb other" in the shared `Calls` list, which the tests compare with the expected
 * sequence. Collision stays are only counted, so `Calls` doesn't grow while bodies rest on each
 * other.
 */
namespace Tests;

public sealed class ContactTests : PhysicsTest
{
    /// <summary>
    /// Static so that recorders can write to it without a reference to the test. xUnit creates a
    /// new instance for each test case, so the constructor empties it every time.
    /// </summary>
    private static readonly List<string> Calls = [];

    public ContactTests() => Calls.Clear();

    [Theory]
    [InlineData(false, false, "solid")]
    [InlineData(true, false, "solid")]
    [InlineData(false, true, "trigger")]
    public void Trigger_raises_enter_stay_and_exit_for_a_passing_body(bool isKinematic, bool isTrigger, string name)
    {
        Zone(Vector3.Zero);
        var visitor = Body<SphereCollider>(name, new Vector3(5, 0, 0));
        (visitor.UseGravity, visitor.IsKinematic) = (false, isKinematic);
        visitor.GetComponent<SphereCollider>()!.IsTrigger = isTrigger;
        Run(0.04f);
        Assert.Empty(Calls);

        // The zone reaches x = 0.5 and the sphere has a radius of 0.5, so at 0.9 they overlap by
        // 0.1. The run of 0.06 seconds yields one enter and two stays, and the exit follows after
        // the move away.
        visitor.Transform.Position = new Vector3(0.9f, 0, 0);
        Run(0.06f);
        visitor.Transform.Position = new Vector3(5, 0, 0);
        Run(0.04f);

        Assert.Equal([$"zone enter {name}", $"zone stay {name}", $"zone stay {name}", $"zone exit {name}"], Calls);
    }

    [Fact]
    public void Trigger_detects_a_static_collider_only_when_it_has_a_body()
    {
        Ground();
        Zone(Vector3.Zero);
        Run(0.04f);
        // Neither the ground nor the zone has a body, so their overlap raises nothing.
        Assert.Empty(Calls);

        var probe = Zone(new Vector3(20, 0, 0)).SceneObject;
        probe.Name = "probe";
        var body = probe.AddComponent<Rigidbody>();
        // A kinematic body is enough to make the overlap with the static ground count. The first
        // zone still has none and stays silent.
        body.IsKinematic = true;
        Run(0.04f);
        Assert.Equal(["probe enter ground", "probe stay ground"], Calls);
    }

    [Fact]
    public void Collision_notifies_both_sides_with_the_impact_velocity()
    {
        var ground = Ground();
        var below = ground.SceneObject.AddComponent<Recorder>();
        var ball = Body<SphereCollider>("ball", new Vector3(0, 0.6f, 0));
        ball.Velocity = new Vector3(0, -5, 0);
        var above = ball.SceneObject.AddComponent<Recorder>();
        Run(0.1f);

        Assert.Equal(ground, above.First.Other);
        Assert.Equal(ground, below.First.Own);
        // The normal points towards the receiver: up for the ball, down for the ground.
        Near(Vector3.UnitY, above.First.Normal);
        Near(-Vector3.UnitY, below.First.Normal);
        // The velocity is that of the other side relative to the receiver, so a ball falling at 5
        // sees +5. Gravity adds a little before the impact, hence the upper bound.
        Assert.InRange(above.First.RelativeVelocity.Y, 5, 5.6f);
        Near(Vector3.Zero, above.First.Point, 0.12f);
        // Sorted, because the test doesn't fix which side is told first.
        Assert.Equal(["ball hit ground", "ground hit ball"], Calls.Where(call => call.Contains("hit")).Order());
        Assert.True(above.Stays > 0 && below.Stays == above.Stays, $"{above.Stays} {below.Stays}");

        ball.Transform.Position = new Vector3(0, 3, 0);
        Run(0.04f);
        Assert.Equal(["ball left ground", "ground left ball"], Calls.Where(call => call.Contains("left")).Order());
    }

    [Fact]
    public void Sleeping_body_keeps_a_single_contact_with_the_ground()
    {
        Ground();
        var box = Body<BoxCollider>("box", new Vector3(0, 0.5f, 0));
        box.SceneObject.AddComponent<Recorder>();
        Run(3);

        Assert.True(box.IsSleeping);
        // Falling asleep must neither end the contact nor start it again, so one hit is all that
        // is recorded in three seconds.
        Assert.Equal(["box hit ground"], Calls);
    }

    /// <summary>
    /// The cases slide the box along the ground, turn it in place, lift it, put it into the zone
    /// and push it against the wall. At x = 20 the box reaches 20.5 and the wall starts at 20.4.
    /// Where the box stays on the ground, no new hit or exit with the ground may appear.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0, "")]
    [InlineData(0, 0, 90, "")]
    [InlineData(0, 3, 0, "box left ground")]
    [InlineData(10, 0, 0, "zone enter box")]
    [InlineData(20, 0, 0, "box hit wall")]
    public void Sleeping_body_that_is_moved_only_changes_the_contacts_that_it_leaves_or_meets(
        float x,
        float y,
        float turn,
        string expected
    )
    {
        Ground();
        Zone(new Vector3(10, 0.5f, 0));
        Solid<BoxCollider>("wall", new Vector3(20.9f, 0.5f, 0));
        var box = Body<BoxCollider>("box", new Vector3(0, 0.5f, 0));
        box.SceneObject.AddComponent<Recorder>();
        Run(3);
        Assert.True(box.IsSleeping);
        // Drops the hit from settling, so that only the effects of the move are compared.
        Calls.Clear();

        box.Position += new Vector3(x, y, 0);
        box.Rotation = MathUtil.Euler(new Vector3(0, turn, 0));
        Run(0.1f);

        // Stays are left out because their number depends on the steps run. The box's own view of
        // the zone is left out because the zone's entry already covers that meeting.
        Assert.Equal(
            expected,
            string.Join(", ", Calls.Where(call => !call.Contains("stay") && call != "box enter zone"))
        );
    }

    [Fact]
    public void Disabling_a_collider_raises_no_exit_and_enabling_it_raises_a_new_enter()
    {
        var zone = Zone(Vector3.Zero);
        var visitor = Body<SphereCollider>("solid", Vector3.Zero);
        visitor.IsKinematic = true;
        Run(0.02f);
        Calls.Clear();

        zone.Enabled = false;
        Run(0.02f);
        zone.Enabled = true;
        Run(0.02f);
        visitor.SceneObject.SetActive(false);
        Run(0.02f);
        visitor.SceneObject.SetActive(true);
        Run(0.02f);

        // One enter comes from enabling the zone again and one from reactivating the visitor.
        // Neither switching off adds an exit.
        Assert.Equal(["zone enter solid", "zone enter solid"], Calls);
    }

    [Fact]
    public void Body_made_kinematic_leaves_the_ground_and_hits_it_again_when_it_lands()
    {
        Ground();
        var ball = Body<SphereCollider>("ball", new Vector3(0, 0.5f, 0));
        var recorder = ball.SceneObject.AddComponent<Recorder>();
        Run(0.1f);
        ball.IsKinematic = true;
        Run(0.1f);
        // Turning kinematic ends the contact with the static ground although the ball hasn't
        // moved.
        Assert.Equal(["ball hit ground", "ball left ground"], Calls);

        ball.Transform.Position = new Vector3(0, 0.7f, 0);
        ball.IsKinematic = false;
        // Reset so that the last check counts only stays from after the second landing.
        recorder.Stays = 0;
        Run(0.5f);

        Assert.Equal("ball hit ground", Calls[2]);
        Assert.True(recorder.Stays > 0);
    }

    [Fact]
    public void Joined_bodies_lose_their_contact_until_the_joint_is_disabled()
    {
        var stand = Body<BoxCollider>("stand", Vector3.Zero);
        stand.IsKinematic = true;
        // The unit boxes overlap by 0.02, so the contact exists before the joint is added.
        // Connecting them ends it with a normal exit.
        var box = Body<BoxCollider>("box", new Vector3(0, 0.98f, 0));
        box.SceneObject.AddComponent<Recorder>();
        Run(0.1f);

        var joint = box.SceneObject.AddComponent<FixedJoint>();
        joint.ConnectedBody = stand;
        Run(0.1f);
        Assert.Equal(["box hit stand", "box left stand"], Calls);

        joint.Enabled = false;
        Run(0.1f);
        Assert.Equal("box hit stand", Calls[^1]);
    }

    [Fact]
    public void Both_sides_are_notified_when_the_first_destroys_itself_or_throws()
    {
        var zone = Zone(Vector3.Zero);
        zone.SceneObject.AddComponent<Thrower>();
        var visitor = Body<SphereCollider>("solid", Vector3.Zero);
        visitor.SceneObject.AddComponent<Recorder>();
        zone.GetComponent<Recorder>()!.DestroysItself = true;

        Run(0.02f);

        Assert.False(Alive(zone));
        // The visitor is still told about the zone, and can read its name, after the zone
        // destroyed itself in its own callback.
        Assert.Equal(["zone enter solid", "solid enter zone"], Calls);
        Run(0.04f);
        // Later steps must add no stay or exit for the destroyed zone.
        Assert.Equal(2, Calls.Count);
    }

    [Fact]
    public void Object_reused_inside_a_contact_handler_gets_none_of_its_earlier_contacts()
    {
        var (first, second) = (Zone(Vector3.Zero), Zone(Vector3.Zero));
        second.Name = "pooled";
        Body<SphereCollider>("solid", Vector3.Zero).IsKinematic = true;
        // Both zones meet the sphere in the same step. The first one's handler switches the second
        // off, moves it away and switches it on, so the enter already due for the second must be
        // dropped.
        first.GetComponent<Recorder>()!.Reuses = second.SceneObject;

        Run(0.02f);
        Assert.Equal(["zone enter solid"], Calls);

        second.Transform.Position = Vector3.Zero;
        Run(0.02f);
        Assert.Contains("pooled enter solid", Calls);
    }

    [Fact]
    public void Body_receives_the_contacts_of_its_child_colliders()
    {
        Zone(Vector3.Zero);
        // The body's own collider sits ten units up, so only the child at the origin touches the
        // zone. The zone names the child collider, while the callback on the other side goes to
        // the recorder on the body.
        var body = Body<SphereCollider>("body", new Vector3(0, 10, 0));
        body.IsKinematic = true;
        body.SceneObject.AddComponent<Recorder>();
        Solid<SphereCollider>("hand", Vector3.Zero, body.Transform);

        Run(0.02f);

        Assert.Equal(["zone enter hand", "body enter zone"], Calls);
    }

    [Fact]
    public void Collisions_that_begin_in_the_same_step_are_raised_in_the_order_of_the_colliders()
    {
        Ground().SceneObject.AddComponent<Recorder>();
        var names = Enumerable
            .Range(0, 8)
            .Select(i => Body<SphereCollider>($"{i}", new Vector3(i * 2 - 7, 1, 0)).Name)
            .ToList();

        Run(0.5f);

        // Only the ground records, with entries such as "ground hit 3", so the last word is the
        // sphere's name.
        Assert.Equal(names, Calls.Where(call => call.Contains(" hit ")).Take(8).Select(call => call.Split(' ')[^1]));
    }

    [Fact]
    public void Ignored_layers_and_pairs_pass_through_each_other()
    {
        var ground = Ground();
        var (ghost, friend, other) = (Ball(-3), Ball(0), Ball(3));
        ghost.SceneObject.Layer = 5;
        Physics.IgnoreLayers(0, 5);
        Physics.Ignore(ground, friend.GetComponent<Collider>()!);
        // The first ball falls through because of its layer and the second because of its ignored
        // pair; the third rests at its radius of 0.5 as the control.
        Run(1);
        Assert.True(ghost.Position.Y < -2 && friend.Position.Y < -2);
        Near(new Vector3(3, 0.5f, 0), other.Position, 0.02f);

        // Changing the layer of a ball that already rests on the ground must also end its support.
        other.SceneObject.Layer = 5;
        Run(0.5f);
        Assert.True(other.Position.Y < 0);

        static Rigidbody Ball(float x) => Body<SphereCollider>("ball", new Vector3(x, 0.5f, 0));
    }

    /// <summary>A unit-size trigger that records its contacts.</summary>
    private static BoxCollider Zone(Vector3 position)
    {
        var zone = Solid<BoxCollider>("zone", position);
        zone.IsTrigger = true;
        zone.SceneObject.AddComponent<Recorder>();
        return zone;
    }

    /// <summary>
    /// Logs triggers and collisions under the name of its own object. The two public switches make
    /// the enter handler change the scene in the middle of a callback, so a test sets them before
    /// the first step.
    /// </summary>
    private sealed class Recorder
        : Component,
            ITriggerEnter,
            ITriggerStay,
            ITriggerExit,
            ICollisionEnter,
            ICollisionStay,
            ICollisionExit
    {
        public bool DestroysItself;
        public SceneObject? Reuses;
        /// <summary>
        /// Holds the latest collision enter, since each one overwrites it. A test that reads it as
        /// the first must do so before a second hit.
        /// </summary>
        public Contact First;
        public int Stays;

        public void TriggerEnter(Contact contact)
        {
            Calls.Add($"{Name} enter {contact.Other.Name}");
            if (DestroysItself)
                DestroyNow(SceneObject);
            // Off, away and on again imitates a pooled object being reused. With `Reuses` null,
            // all three lines do nothing, the assignment included.
            Reuses?.SetActive(false);
            Reuses?.Transform.Position = new Vector3(0, 50, 0);
            Reuses?.SetActive(true);
        }

        public void TriggerStay(Contact contact) => Calls.Add($"{Name} stay {contact.Other.Name}");

        public void TriggerExit(Contact contact) => Calls.Add($"{Name} exit {contact.Other.Name}");

        public void CollisionEnter(Contact contact)
        {
            First = contact;
            Calls.Add($"{Name} hit {contact.Other.Name}");
        }

        public void CollisionStay(Contact contact) => Stays++;

        public void CollisionExit(Contact contact) => Calls.Add($"{Name} left {contact.Other.Name}");
    }

    private sealed class Thrower : Component, ITriggerEnter
    {
        public void TriggerEnter(Contact contact) => throw new InvalidOperationException("on purpose");
    }
}
