/*
 * Runs abilities in small duels and checks damage, dodging, slot release, cooldown and the
 * conditions for casting. Ability n owns two neighbouring arsenal entries: 2n for a host and 2n +
 * 1 for an enemy, so ability 4 is entry 8 or 9. Most duels start with one of these entries,
 * advance the clock, then read the damage dealt or the slot's state. Other tests enter the handler
 * state directly, which shows what it does with a bad index or without a target.
 */
using Game;

namespace Tests;

public sealed class AbilityTests : DuelTest
{
    [Theory]
    [InlineData(0, 10, 30)]
    [InlineData(1, 16, 39)]
    [InlineData(2, 10, 30)]
    [InlineData(3, 10, 30)]
    [InlineData(4, 7, 21)]
    [InlineData(5, 5, 15)]
    [InlineData(6, 20, 60)]
    [InlineData(7, 2 * 4, 2 * 15)] // At this distance two pellets of the fan hit.
    [InlineData(8, 22, 90)]
    [InlineData(9, 10, 60)]
    [InlineData(10, 14, 42)]
    [InlineData(11, 5 * 4, 5 * 12)] // Five burns before the ability ends.
    [InlineData(13, 12, 45)]
    [InlineData(14, 8, 24)]
    [InlineData(16, 15, 45)]
    [InlineData(17, 15, 150)]
    [InlineData(18, 20, 60)]
    [InlineData(19, 8, 66)]
    [InlineData(20, 20, 60)]
    public void One_use_deals_its_damage_after_a_telegraph_for_an_enemy_and_at_once_for_a_host(
        int ability,
        float damage,
        float hostDamage
    )
    {
        // The odd entry is the enemy's version. It must still have dealt nothing after half a
        // second, which is the telegraph, and its full damage after four more.
        StartDuel(2 * ability + 1);
        Run(0.5f);
        Assert.Equal(0, DamageDealt);
        Run(4);
        Assert.Equal(damage, DamageDealt, 0.01);
        Assert.False(Slot.IsBusyUsingAbility);

        Runtime.Reset();
        StartDuel(2 * ability);
        Run(4);
        Assert.Equal(hostDamage, DamageDealt, 0.01);
        // The user's own health must stay full, so an ability that also hurts its user fails here
        // even if the damage to the target is right.
        Assert.Equal(FullHealth, Health(User).Current);
    }

    [Fact]
    public void Punch_lands_on_a_target_on_a_step()
    {
        const float height = 0.6f;
        StartDuel(4);
        var step = new SceneObject("Step").AddComponent<BoxCollider>();
        step.Size = new Vector3(0.3f, height, 0.3f);
        // The box is centred half its height above the target's feet, so its top is at 0.6. This
        // position has to be read before the target is raised by the same height.
        step.Transform.Position = Position(Target) + new Vector3(0, height / 2, 0);
        Target.MovementTransform.Position += new Vector3(0, height, 0);

        // There is no separate assertion: the outcome rests on damage appearing within the limit
        // of 3.
        RunUntil(() => DamageDealt > 0, 3);
    }

    [Theory]
    [InlineData(0, 0.15f, -1)]
    [InlineData(2, 0.15f, -1)]
    [InlineData(4, 0.6f, 1)]
    [InlineData(14, 0.4f, 1)]
    [InlineData(18, 0.3f, -1)]
    public void Moving_back_or_aside_in_time_dodges_a_telegraphed_attack(int ability, float reaction, float ahead)
    {
        StartDuel(2 * ability + 1);
        RQAttributes.GetMoveSpeed(Target).SetAll(250, 0);
        // The target stands still for the reaction time and only then steers away. A longer value
        // therefore means a later dodge that must still succeed.
        Run(reaction);
        Steer(-1, ahead);
        Run(2);

        Assert.Equal(0, DamageDealt);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(14)]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(20)]
    public void Enemy_ability_hits_the_mind_without_a_host(int ability)
    {
        Begin(Person("Guard", 0, 5));
        Disarm(Mind);
        // The guard gets the enemy entry of the ability, for example entry 9 for ability 4. Only
        // the fact of a hit is checked, not its amount, which the duels above cover.
        new SkillSelection(2 * ability + 1, ability).ApplyTo(Find("Guard"));

        RunUntil(() => !Health(Mind).IsMaximum, 5);
    }

    [Theory]
    [InlineData("finishes", 1)]
    [InlineData("is cancelled", 0)]
    [InlineData("is forbidden", 0)]
    public void Slot_is_released_once_with_the_cooldown_times_the_multiplier(string end, int finishes)
    {
        StartDuel(0);
        var (finished, cooldowns) = (0, new List<float>());
        // Both handlers are attached after the duel has started, so they record just what happens
        // from here on.
        Slot.onAbilityFinished += _ => finished++;
        Slot.onGlobalCooldownChanged += (_, _, now) => cooldowns.Add(now);

        if (end == "is cancelled")
            Slot.RequestCancelCurrentAbility();
        // Assigned in every case, but false only for the forbidden one. The finished and cancelled
        // cases keep the slot allowed.
        Slot.CanUseAbilities = end != "is forbidden";
        Run(2);

        Assert.Equal(finishes, finished);
        // Exactly one reported cooldown may be below 100, and it must be 1.4 times 0.5, or 0.7.
        // Larger values are ignored, so they neither satisfy nor break the check.
        Assert.Equal(1.4f * 0.5f, Assert.Single(cooldowns, cooldown => cooldown < 100));
        // Entry 0 deals 30 when it finishes, as in the first test, and nothing in the two
        // interrupted cases.
        Assert.Equal(30 * finishes, DamageDealt);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1000)]
    public void Request_for_a_skill_outside_the_list_is_dropped(int index)
    {
        Begin(Person("Guard", 0, 30));
        var guard = Find("Guard");
        var handler = guard.GetComponentInChildren<AbilityHandlerState>()!;
        var slot = RQAttributes.GetBaseBodyAbilityUsage(guard);
        // One index lies below the list and the other far beyond it. The request must be cleared
        // as well as not started, or it would stay pending in the slot.
        RQAttributes.GetSkillData(guard).CurrentSkillIndex = index;
        slot.IsDesireUseAbility = true;

        handler.CheckoutEnter(guard);

        Assert.False(slot.IsBusyUsingAbility || slot.IsDesireUseAbility);
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void Every_ability_started_without_a_target_frees_its_slot()
    {
        // Steps of two visit the host entries alone, and half the entry is the matching ability
        // number. The entry is put in the failure message because all of them share one test.
        for (var entry = 0; entry < Arsenal.Count; entry += 2)
        {
            Runtime.Reset();
            Begin(Person("Guard", 0, 30));
            var guard = Find("Guard");
            new SkillSelection(entry, entry / 2).ApplyTo(guard);
            Run(0.1f);
            guard.GetComponentInChildren<AbilityHandlerState>()!.CheckoutEnter(guard);

            Clock.Run(4, 0.05f);

            Assert.False(RQAttributes.GetBaseBodyAbilityUsage(guard).IsBusyUsingAbility, $"Entry {entry}");
        }
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void Every_ability_finds_all_parts_that_its_motions_animate()
    {
        for (var entry = 0; entry < Arsenal.Count; entry += 2)
        {
            Runtime.Reset();
            StartDuel(entry);
            Runtime.Frame(Frame);
            var player = User.GetDataSet<CharacterDataSet>().Clipster;
            // Track paths are resolved from the player's own transform. A path that finds nothing
            // would leave that part of the motion without effect.
            foreach (var state in player.States.Values.OfType<ClipState>())
                Assert.All(state.Clip.Tracks, track => Assert.NotNull(player.Transform.Find(track.Path)));
        }
    }

    [Fact]
    public void Button_requests_the_ability_only_while_its_state_is_entered()
    {
        Begin();
        var (button, slot) = (Authored.Make<Button>(), RQAttributes.GetBaseBodyAbilityUsage(Mind));
        var state = Authored.Make<UseDesireAbilityOnButtonClick>(("_triggerButton", button));

        state.CheckoutEnter(Mind);
        button.Click();
        Assert.True(slot.IsDesireUseAbility);

        // The request is cleared by hand so that the second click is judged alone: a flag still
        // set from the first would look like a new request.
        slot.IsDesireUseAbility = false;
        state.CheckoutExit();
        button.Click();
        Assert.False(slot.IsDesireUseAbility);
    }

    [Fact]
    public void Wall_in_the_line_of_fire_prevents_casting()
    {
        StartDuel(8);
        // The first cast has to end before the wall appears, because the test is about starting a
        // cast, not about stopping one.
        RunUntil(() => !Slot.IsBusyUsingAbility);
        Run(1);
        var wall = InlineTemplate.Spawn(
            "\"components\": { \"BoxCollider\": { \"_size\": [2, 4, 2] } }",
            (Position(User) + Position(Target)) / 2
        );
        // With the cooldown at zero, the wall is what holds the cast back. Removing it then has to
        // let the same slot cast, which proves that nothing else was blocking.
        Slot.GlobalCooldown = 0;
        Run(0.2f);
        Assert.False(Slot.IsBusyUsingAbility);

        DestroyNow(wall);
        Run(0.2f);
        Assert.True(Slot.IsBusyUsingAbility);
    }

    [Fact]
    public void Boss_at_half_health_roars_once_and_goes_back_to_its_rockets()
    {
        Begin(Person("Boss", 0, 3.5f));
        Disarm(Mind);
        var boss = Find("Boss");
        var skills = RQAttributes.GetSkillData(boss);
        var selected = new List<int>();
        skills.onCurrentSkillIndexChanged += (_, _, index) => selected.Add(index);

        // One point above half must change nothing, and the next point lost lands exactly on half.
        // The selection then goes to 37 and back to 35, the enemy entries of abilities 18 and 17.
        // The last point lost is below half and must not add a third change.
        Health(boss).Current = Health(boss).CurrentMax / 2 + 1;
        Assert.Empty(selected);
        Health(boss).Current -= 1;
        RunUntil(() => selected.Count == 2);
        Health(boss).Current -= 1;

        Assert.Equal([37, 35], selected);
    }

    [Fact]
    public void Thorns_fly_horizontally_in_all_directions_without_a_target()
    {
        Begin(Person("Guard", 0, 30));
        var guard = Find("Guard");
        var skills = RQAttributes.GetSkillData(guard);
        // Only the prefab is exchanged; the copy keeps the other settings of that ability.
        skills.Abilities[1] = skills.Abilities[1] with
        {
            AbilityPrefab = Resources.Load<SceneObject>("Abilities/Thorns/Player"),
        };

        guard.GetComponentInChildren<AbilityHandlerState>()!.CheckoutEnter(guard);
        Run(0.25f);

        var thorns = Scenes.FindComponents<ArrowMove>().ConvertAll(thorn => thorn.Transform);
        Assert.Equal(10, thorns.Count);
        // After a quarter of a second, a thorn flying up or down at a slant would have left this
        // narrow band of heights.
        Assert.All(thorns, thorn => Assert.InRange(thorn.Position.Y, 0.6f, 1.1f));
        // Yaw is cut to whole degrees before counting, so more than five distinct values among the
        // ten thorns show a real spread.
        Assert.True(thorns.DistinctBy(thorn => (int)thorn.EulerAngles.Y).Count() > 5);
        Assert.False(RQAttributes.GetBaseBodyAbilityUsage(guard).IsBusyUsingAbility);
    }
}
