/*
 * Checks the player's health bar and the boss bar in a live level whose scene is passed to the
 * base constructor. Each test writes a health attribute, lets time run and reads fills and alphas
 * from images found by name. The steps depend on each other, since every Run continues the drain
 * and fade begun by earlier writes.
 */
using Game;

namespace Tests;

public sealed class HealthBarTests()
    : LevelTest(
        """
        "Mind": { "from": "Characters/Mind", "at": [0, 0.3, 0] },
        "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 0], "scale": [20, 2, 20] },
        "Bar": { "from": "UI/HealthBar/Bar", "components": { "Game.HealthBar": { "timeToFadeOut": 2.5 } } },
        "Boss": { "components": {
            "ConfigurableBlackboard": {}, "EmptyState": {},
            "RQMain": { "_blackboard": ".", "_beginOnStart": true, "_running": ".", "_groupTags": ["Groups/Boss"] },
            "AgentManifest": { "_healthData": { "_baseMin": 0 } }
        } },
        "BossBar": {
            "components": { "Canvas": {}, "BossHealthBar": { "HealthGK": "Attributes/Health", "healthFillImage": "./BossFill", "backBorderImage": "./Back" } },
            "children": { "Back": { "components": { "Image": {} } }, "BossFill": { "components": { "Image": {} } } }
        }
        """
    )
{
    private static OrdynNumericAttributeDataSet Health => RQAttributes.GetHealth(RQMainGroups.Player);

    [Fact]
    public void Damage_fill_drains_after_a_hit_and_the_bar_fades_after_the_last_change()
    {
        var (left, lost) = (Find("Left"), Find("Lost"));
        Health.Current = 60;
        Assert.Equal((0.6f, 1f), (left.Material!.GetFloat("_Percent"), lost.Color.A));
        Run(0.5f);
        Assert.Equal(0.8f, lost.FillAmount, 0.02f);
        // The trailing fill drains 0.2 per half second. The second hit lands when it has reached
        // 0.8, so it needs one second more to reach 0.4, and the remaining 0.2 seconds cover its
        // fade.
        Health.Current = 40;
        Run(0.5f);
        Assert.Equal((0.6f, 1f), (lost.FillAmount, lost.Color.A), Near);
        Run(0.7f);
        Assert.Equal((0.4f, 0f), (lost.FillAmount, lost.Color.A), Near);
        Assert.Equal(1, left.Color.A);
        // Brings the time since the last change to 2.7 seconds, just past the 2.5 set as
        // timeToFadeOut.
        Run(1.5f);
        Assert.Equal(0, left.Color.A);
        Health.Current = 80;
        Assert.Equal((0.8f, 1f), (left.Material.GetFloat("_Percent"), left.Color.A));
    }

    [Fact]
    public void Boss_bar_slides_down_and_hides_when_nearly_empty()
    {
        var fill = Find("BossFill");
        var boss = RQAttributes.GetHealth(RQMainGroups.Boss!);
        boss.Current = 50;
        Run(0.5f);
        Assert.InRange(fill.FillAmount, 0.6f, 0.75f);
        // Still above zero, so hiding must not wait for an empty bar.
        boss.Current = 4;
        Run(3);
        Assert.False(fill.SceneObject.ActiveSelf);
        Assert.False(Find("Back").SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Allows for frame steps in the fill but compares alpha exactly, as it is expected to have
    /// settled at 0 or 1.
    /// </summary>
    private static bool Near((float, float) a, (float, float) b) =>
        MathF.Abs(a.Item1 - b.Item1) < 0.02f && a.Item2 == b.Item2;

    /// <summary>
    /// Inactive images are included because the boss bar is looked up again after it has been
    /// hidden.
    /// </summary>
    private static Image Find(string name) =>
        Scenes.FindComponents<Image>(includeInactive: true).Find(image => image.Name == name)!;
}
