/*
 * Checks camera corners, constantly driven bodies, the object pool and movement along splines. The
 * JSON given to the base constructor puts the player, the camera, a trigger at x = 20 and a crate
 * inside that trigger into the level for every test. The corner tests act on these, while the
 * others create their own objects and just use the running game.
 */
using Game;

namespace Tests;

public sealed class PropTests : LevelTest
{
    public PropTests()
        : base(
            """
            "Mind": { "from": "Characters/Mind" }, "Eye": { "from": "Levels/Eye" },
            "Corner": { "at": [20, 0, 0], "components": {
                "BoxCollider": { "_size": [4, 4, 4], "_isTrigger": true }, "RotateCorner": { "Pivot": ".", "ToRight": true }
            } },
            "Crate": { "at": [20, 0, 0], "components": { "BoxCollider": {}, "Rigidbody": { "_useGravity": false } } }
            """
        ) { }

    [Fact]
    public void Corner_rotates_the_camera_only_while_the_player_is_inside()
    {
        var follower = PlayerFollow.instance!;
        Assert.False(follower.Rotate);
        var player = RQMainGroups.Player.MovementTransform;

        // The trigger is 4 wide and centred at 20, so it spans 18 to 22 and 21 lies inside.
        player.Position = new Vector3(21, 0, 0);
        Run(0.1f);
        Assert.Equal(("Corner", 90), (follower.Pivot!.Name, follower.AngleB));
        player.Position = new Vector3(0, 0, 0);
        // The long wait allows for a rotation that ends with a delay after the player has left.
        Run(2.2f);

        Assert.False(follower.Rotate);
    }

    [Fact]
    public void Corner_rotates_the_camera_when_a_person_inside_becomes_the_host()
    {
        var follower = PlayerFollow.instance!;
        var host = Scenes.FindComponents<Rigidbody>().Single(body => body.Name == "Crate").SceneObject;

        // The crate has been inside since the start, so no new entry occurs and the change of tag
        // alone must set off the rotation.
        host.Tag = "Player";
        Run(0.1f);
        Assert.True(follower.Rotate);
        host.Transform.Position = Vector3.Zero;
        Run(2.2f);

        Assert.False(follower.Rotate);
    }

    [Theory]
    [InlineData(typeof(ConstantlyMoveState), 3)]
    // The force is 3 times the step time, on a mass of 0.02.
    [InlineData(typeof(ConstantlyAddForceState), 1.5f)]
    public void Body_is_driven_at_a_constant_speed_or_force(Type kind, float distance)
    {
        var main = Fighters.Create("Driven");
        // With a step of 0.02 s the mass cancels the step time: 3 * 0.02 / 0.02 is an acceleration
        // of 3, which gives 1.5 m after one second. The constant speed of 3 gives 3 m.
        main.GetDataSet<OrdynMovementDataSet>().Rigidbody.Mass = 0.02f;
        ConstantMovement state =
            kind == typeof(ConstantlyMoveState)
                ? Authored.Make<ConstantlyMoveState>()
                : Authored.Make<ConstantlyAddForceState>();
        Authored.With(Authored.With(state, "_moveDirection", Vector3.UnitX), "_moveSpeed", 3f);
        state.CheckoutEnter(main);

        Run(1);

        Assert.Equal(distance, main.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void Disabled_pool_member_is_returned_once()
    {
        var pool = Authored.Make<ObjectPool>();
        var member = Authored.Make<ObjectPoolMember>(("_returnOnDisable", true)).SceneObject;

        member.SetActive(false);
        Run(0.1f);

        // The first request must hand back the disabled member and the second a different object.
        // Had the member been returned twice, it would come out again here while already in use.
        Assert.Same(member, pool.GetObject(member, Vector3.Zero));
        Assert.NotSame(member, pool.GetObject(member, Vector3.Zero));
    }

    [Fact]
    public void Spline_states_scale_the_speed_by_the_curve_and_set_the_flag_at_the_end()
    {
        var cart = InlineTemplate.Spawn(
            """
            "components": {
                "Spline": { "_points": [[0, 0, 0], [0, 0, 5], [0, 0, 10]] },
                "ConfigurableBlackboard": { "_initializeAtAwake": true },
                "MonoActor": { "_vantorVariableBlackboard": "." }
            },
            "children": { "Body": { "components": {
                "Rigidbody": { "_useGravity": false }, "SplineRigidbodyMovement": { "_spline": "/", "_rigidbody": "." }
            } } }
            """
        );
        var (board, actor) = (cart.GetComponent<ConfigurableBlackboard>()!, cart.GetComponent<MonoActor>()!);
        // Stores a value on the blackboard and returns its key. The id is the name of the key
        // type, so a second variable of the same type would share the id of the first.
        TKey Variable<TKey>(object value)
            where TKey : CustomVariableKey, new()
        {
            var key = Authored.With(new TKey(), "_id", typeof(TKey).Name);
            board.SetValueOrCreateNewAndSet(key, value);
            return key;
        }
        var movement = cart.GetComponentInChildren<SplineRigidbodyMovement>()!;
        // The flag starts as true, so finding it false during the ride shows that the state clears
        // it before setting it at the end.
        var (mover, arrived) = (Variable<SplineRigidbodyMovementCVK>(movement), Variable<boolCVK>(true));
        // The curve rises from 1 to 2 along the 10 m path, so the speed is 5 * (1 + s / 10) and
        // the ride lasts 10 / 5 * ln 2, about 1.39 s. The two checks at 1.25 s and 1.55 s lie on
        // either side of that.
        var speed = Authored.Make<SplineMovementState>(
            ("_splineControllerCVK", mover),
            ("_moveSpeedCVK", Variable<floatCVK>(5f)),
            ("_splineObjectCVK", Variable<SceneObjectCVK>(cart)),
            ("_moveSpeedCurveCVK", Variable<AnimationCurveCVK>(AnimationCurve.Linear(0, 1, 1, 2)))
        );
        var finish = Authored.Make<OnSplineControllerFinishSetBoolState>(
            ("_splineRigidbodyMovementCVK", mover),
            ("_booleanCVK", arrived)
        );
        actor.InitializeIfNot();
        speed.CheckoutEnter(actor);
        finish.CheckoutEnter(actor);

        // Accelerating from 5 to 10 m/s, the body needs 1.39 seconds.
        Run(1.25f);
        Assert.False(arrived.Get(board)!.Value);
        Run(0.3f);
        Assert.True(arrived.Get(board)!.Value);
    }

    /// <summary>
    /// At 5 m/s the 10 m path ends after 2 s. After 2.4 s a looping body has gone 12 m and is at 2,
    /// and a second later at 7; a stopping one stays at 10.
    /// </summary>
    [Theory]
    [InlineData(true, 10, 10)]
    [InlineData(false, 2, 7)]
    public void Body_on_a_spline_stops_at_the_end_or_loops(bool stops, float expected, float afterMore)
    {
        var spline = new SceneObject("Path").AddComponent<Spline>();
        spline.Points = [Vector3.Zero, new(0, 0, 5), new(0, 0, 10)];
        var body = new SceneObject("Cart").AddComponent<Rigidbody>();
        body.UseGravity = false;
        var movement = body.SceneObject.AddComponent<SplineRigidbodyMovement>();
        (movement.Spline, movement.MoveSpeed, movement.StopAtEnd) = (spline, 5, stops);
        Authored.With(movement, "_rigidbody", body);
        var ended = 0;
        movement.onEndReached += () => ended++;

        Run(2.4f);
        Assert.Equal((1, stops), (ended, movement.IsAtEnd));
        Assert.Equal(expected, movement.Percentage * 10, 0.3f);
        Run(1);
        Assert.Equal(afterMore, movement.Percentage * 10, 0.3f);
        if (stops)
            Assert.Equal(10, body.Position.Z, 0.1f);
        // The looping body would next reach the end at 4 s, after the test is over, and a stopped
        // one must not report its arrival again while it waits there.
        Assert.Equal(1, ended);
    }
}
