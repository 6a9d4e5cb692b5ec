/*
 * Follows a thrower who lifts a crate, winds up and throws it, and checks damage, aim, pose and
 * what happens when this is interrupted. Start builds the level, stores the thrower and the crate
 * in the shared fields, and returns once the crate is held overhead. Each test then places a
 * victim or disturbs the grab, and waits for the crate to leave the grabber or for the ability
 * mode to change.
 */
using Game;

namespace Tests;

public sealed class GrabTests : FightTest
{
    /// <summary>
    /// Assigned by Start, so the two properties below work only after it has been called.
    /// </summary>
    private IMainBehaviour _thrower;
    private IMainBehaviour _crate;

    private ObjectGrabberDataSet Grabber => _thrower.GetDataSet<ObjectGrabberDataSet>();

    private AbilityUsageDataSet Slot => RQAttributes.GetBaseBodyAbilityUsage(_thrower);

    [Theory]
    [InlineData(7.5f, false)]
    [InlineData(6, false)]
    [InlineData(4.5f, false)]
    [InlineData(7.5f, true)]
    [InlineData(5, true)]
    [InlineData(3, true)]
    public void Thrown_crate_deals_its_damage_and_the_thrower_returns_to_its_skill_mode(float distance, bool isHosted)
    {
        Start(Person("Guard", 0, -10));
        var victim = isHosted ? Take("Guard") : Mind;
        // An endless cooldown keeps the victim from striking back, so its own abilities can't
        // alter the health values checked at the end.
        RQAttributes.GetBaseBodyAbilityUsage(victim).GlobalCooldown = float.MaxValue;
        // The thrower stands at Z 20, so a distance of 7.5 puts the victim at 12.5. Movement is
        // then switched off to keep that gap.
        victim.MovementTransform.Position = Position(victim) with { Z = 20 - distance };
        _thrower.GetDataSet<OrdynMovementDataSet>().CanMove = false;

        RunUntil(() => Grabber.GrabbedObject is null, 3);
        // The mode must not have changed yet at the moment of release; the return to skills
        // follows within half a second.
        Assert.Equal("Interaction", Slot.AbilityMode);
        RunUntil(() => Slot.AbilityMode == "Skill", 0.5f);
        Run(0.7f);

        Assert.Equal(70, Health(Mind).Current);
        Assert.Equal(45, Health(_thrower).Current);
    }

    [Fact]
    public void Crate_flies_at_the_last_position_of_a_target_that_is_lost_during_the_windup()
    {
        Start(Person("Guard", 0, -10));
        var (victim, aim) = (Mind.MovementTransform, new Vector3(-3, 0, 14));
        victim.Position = aim;
        RunUntil(() => Slot.IsBusyUsingAbility, 3);
        Run(0.2f);

        // Losing the target and moving it far behind separates the remembered position from the
        // current one. A throw that still read the transform would go towards Z -20 instead of the
        // aim.
        Mind.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        victim.Position = new Vector3(0, 0, -20);
        RunUntil(() => Grabber.GrabbedObject is null, 1);

        Assert.Null(_thrower.GetDataSet<AgentTargetingDataSet>().CurrentTarget);
        RunUntil(() => GroundPlane.Distance(Position(_crate), aim) < 0.5f, 1);
    }

    [Fact]
    public void Arms_swing_down_with_the_thrown_crate()
    {
        Start(Person("Guard", 0, -10));
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 14);
        // Looks the hand up on each call, so the same function gives the height before and after
        // the throw.
        float HandHeight() => _thrower.Pivot(Resources.Load<TransformCVK>("Characters/Body/RightHand_grab")).Position.Y;
        Assert.True(HandHeight() > 1.5f);

        RunUntil(() => Grabber.GrabbedObject is null, 3);
        Run(0.15f);

        Assert.InRange(HandHeight(), 0, 1.2f);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("is stopped")]
    [InlineData("may not grab")]
    [InlineData("may not hold it")]
    [InlineData("finds another")]
    public void Crate_falls_to_the_ground_when_its_grabber_is_interrupted(string fate)
    {
        // The second crate starts 8 away from the first. It is moved to the thrower only in the
        // last case, where it must be the one held afterwards.
        Start(
            """
            "Other": { "from": "Levels/Props/Objects/LooseCrate", "at": [9, 0.4, 20] }
            """
        );
        if (fate == "dies")
            Health(_thrower).SetCurrentMinimum();
        else if (fate == "is stopped")
            _thrower.StopIfNot();
        else if (fate == "may not grab")
            Grabber.CanGrab = false;
        else if (fate == "may not hold it")
            _crate.GetDataSet<GrabObjectDataSet>().CanBeGrabbed = false;
        else
            Find("Other").Transform.Position = new Vector3(1, 0.4f, 20);
        Run(2);

        Assert.Equal(fate == "finds another" ? Find("Other") : null, Grabber.GrabbedObject);
        Assert.False(_crate.ContainsTag("Held"));
        Assert.Null(_crate.Transform.Parent);
        // A held crate is above 1.8, so this range shows that it has really come down and has not
        // sunk into the ground.
        Assert.InRange(Position(_crate).Y, 0.3f, 1);
    }

    [Fact]
    public void Thrower_uses_his_fists_after_his_crate_is_destroyed_during_the_windup()
    {
        Start(Person("Guard", 0, -10));
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 14);
        RunUntil(() => Slot.IsBusyUsingAbility, 3);
        Destroy(_crate.SceneObject);
        RunUntil(() => Slot.AbilityMode == "Skill", 3);
        Assert.Null(Grabber.GrabbedObject);
    }

    [Fact]
    public void Crate_that_falls_out_of_the_level_returns_to_its_start()
    {
        Start(
            """
            "Net": { "tag": "Outlevel", "at": [60, -3, 0], "components": { "BoxCollider": { "_size": [9, 1, 9] } } }
            """
        );
        // Start leaves the crate in the thrower's grip, so it has to be let go before it is moved
        // over the net. It then falls from height 0 to the net's top at -2.5.
        Grabber.CanGrab = false;
        _crate.Transform.Position = new Vector3(60, 0, 0);

        Run(2);

        Assert.InRange(Vector3.Distance(new Vector3(1, 0.4f, 20), Position(_crate)), 0, 0.1f);
    }

    /// <summary>
    /// Takes one more level entry as text. On return the crate has been grabbed and raised above
    /// 1.8, which the tests rely on as their starting state.
    /// </summary>
    private void Start(string other)
    {
        Begin(
            Person("Thrower", 0, 20),
            """
            "Crate": { "from": "Levels/Props/Objects/LooseCrate", "at": [1, 0.4, 20] }
            """,
            other
        );
        (_thrower, _crate) = (Find("Thrower"), Find("Crate"));
        RunUntil(() => Grabber.GrabbedObject == _crate, 1);
        Run(1);
        Assert.True(Position(_crate).Y > 1.8f);
    }
}
