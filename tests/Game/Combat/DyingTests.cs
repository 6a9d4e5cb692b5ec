/*
 * Follows a fighter between life and death. Tests change health or swap the dying check or dying
 * style in OrdynLivingDataSet, then run briefly so that the state machine can react before they
 * read IsDead and IsAlive.
 */
using Game;

namespace Tests;

public sealed class DyingTests : LevelTest
{
    public DyingTests()
        : base("") { }

    [Fact]
    public void Character_dies_at_minimum_health_and_revives_at_full_health()
    {
        var main = Fighters.Create("Mortal");
        var life = main.GetDataSet<OrdynLivingDataSet>();
        // The value -1 means that no revival was seen, which keeps it apart from a real health of
        // 0. The final check expects 0 here and 100 afterwards, so the event must fire before
        // health is refilled.
        var healthAtRevival = -1f;
        life.onIsDeadChanged += (_, _, isDead) => healthAtRevival = isDead ? -1 : Fighters.Health(main);
        Run(0.1f);

        RQAttributes.GetHealth(main).Current -= 200;
        Run(0.1f);
        Assert.True(life is { IsDead: true, ShouldDieTrigger: false });

        life.ShouldReviveTrigger = true;
        Run(0.1f);
        Assert.True(life.IsAlive);
        Assert.Equal((0, 100), (healthAtRevival, Fighters.Health(main)));
    }

    /// <summary>
    /// Health drops while the main is stopped, so no change happens during its run; the check has
    /// to read the value when it starts.
    /// </summary>
    [Fact]
    public void Health_already_at_minimum_on_enter_triggers_death()
    {
        var main = Fighters.Create("Mortal");
        main.StopIfNot();
        RQAttributes.GetHealth(main).Current = 0;
        main.BeginIfNot();
        Run(0.1f);
        Assert.True(main.GetDataSet<OrdynLivingDataSet>().IsDead);
    }

    [Fact]
    public void Dying_check_can_be_swapped_while_running()
    {
        var main = Fighters.Create("Mortal");
        Run(0.1f);
        var life = main.GetDataSet<OrdynLivingDataSet>();
        var old = life.DyingCheck!;
        var immortal = new SceneObject("Immortal").AddComponent<EmptyState>();

        life.DyingCheck = immortal;
        RQAttributes.GetHealth(main).Current = 0;
        Run(0.1f);

        Assert.True(life.IsAlive);
        Assert.True(immortal.IsRunning && !old.IsRunning);
        // The replacement ignores health, so it is finished by hand to show that its end also
        // finishes the surrounding state.
        immortal.FinishIfNot();
        Assert.True(main.Transform.Find("Alive")!.GetComponent<LivingDyingCheckState>()!.IsFinished);
    }

    /// <summary>
    /// Death waits for the chosen style: IsDead stays false while RecordingState runs and turns
    /// true once it finishes. The pooled object must then be stopped and inactive.
    /// </summary>
    [Fact]
    public void Chosen_dying_style_replaces_the_default_and_returns_to_its_pool()
    {
        Resources.AddText(
            "Test/Death",
            """{ "template": { "components": { "GOPoolMember": {}, "RecordingState": {} } } }"""
        );
        var main = Fighters.Create("Mortal");
        var life = main.GetDataSet<OrdynLivingDataSet>();
        life.DyingStylePrefab = Resources.Load<SceneObject>("Test/Death");
        Run(0.1f);
        RQAttributes.GetHealth(main).Current = 0;
        Run(0.1f);

        var death = Scenes.FindComponent<RecordingState>()!;
        Assert.True(death.IsRunning);
        Assert.False(life.IsDead);
        death.FinishIfNot();
        Run(0.1f);
        Assert.True(life.IsDead);
        Assert.False(death.IsRunning || death.SceneObject.ActiveSelf);
    }
}
