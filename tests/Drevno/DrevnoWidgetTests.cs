using Drevno;
using Drevno.UI;

namespace Tests;

public sealed class DrevnoWidgetTests : WorkshopTest
{
    private const string Animations =
        """ "Move": true, "moveAnimation": { "From": "Left", "Time": 0.2 }, "Scale": true, "scaleAnimation": { "Time": 0.4 } """;
    private const string Coins = """
        "CoinTemplate": "Galleries/Parts/Workshop/Shared/Coin", "CoinMovePosition": ".", "NumberOfAnimatedCoin": 10, "firstDuration": 0.2, "secondDuration": 0.2
        """;

    [Fact]
    public void A_panel_is_deactivated_after_its_last_animation_unless_it_is_shown_again()
    {
        var panel = Make<UIAnimatable>(Animations);
        Assert.False(panel.SceneObject.ActiveSelf);
        panel.Show();
        Assert.True(((RectTransform)panel.Transform).AnchoredPosition.X > 500);
        Run(0.5f);
        panel.Hide(false);
        Run(0.1f);
        panel.Show();
        Run(1);
        Assert.Equal((true, Vector3.One), (panel.SceneObject.ActiveSelf, panel.Transform.LocalScale));

        panel.Hide(false);
        Run(0.3f);
        Assert.True(panel.SceneObject.ActiveSelf);
        Run(0.2f);
        Assert.False(panel.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(10, 13, "11 12 13 13")]
    [InlineData(0, 25, "2 4 6 8 10 12 14 16 18 20 25")]
    [InlineData(100, 50, "50")]
    public void Coins_count_up_and_end_on_the_total(int start, int total, string counted)
    {
        var (coins, values, ends) = (Make<UICoinCollect>(Coins, """ "Canvas": {}, """), new List<int>(), 0);
        coins.Set(start, total, values.Add);
        coins.PlayAnimation(0, () => ends++);
        Run(3);
        Assert.Equal((counted, 1, 0), (string.Join(' ', values), ends, coins.Transform.ChildCount));
    }

    [Fact]
    public void A_collection_that_is_disabled_midway_settles_at_once()
    {
        var (coins, purse, ends) = (Make<UICoinCollect>(Coins, """ "Canvas": {}, """), new IntData(), 0);
        coins.Set(purse, 100);
        coins.PlayAnimation(0, () => ends++);
        Run(0.1f);
        coins.SceneObject.SetActive(false);
        Assert.Equal((100, 1), (purse.Data, ends));

        purse.SetData(30);
        Run(3);
        Assert.Equal((30, 1), (purse.Data, ends));
    }

    [Theory]
    [InlineData(400, -620, -800)]
    [InlineData(400, -150, 0)]
    [InlineData(400, 300, 0)]
    [InlineData(0, -100, 0)]
    public void A_drag_snaps_to_the_nearest_page(int width, float drag, float snapped)
    {
        var view = InlineTemplate
            .Spawn(
                $$"""
                "components": { "Canvas": {} },
                "children": { "View": {
                    "rect": { "anchor": [0.5, 0.5], "size": [{{width}}, 100] },
                    "components": { "UIPageView": { "pageParent": "./P", "pages": ["./P/A", "./P/B", "./P/C"] } },
                    "children": { "P": { "children": { "A": {}, "B": {}, "C": {} } } }
                } }
                """
            )
            .GetComponentInChildren<UIPageView>()!;
        Frames(1);
        var pointer = new PointerEvent();
        view.BeginDrag(pointer);
        pointer.Position = new Vector2(drag * Canvas.Scale, 0);
        view.Drag(pointer);
        view.EndDrag(pointer);
        Run(0.3f);
        Assert.Equal(snapped, ((RectTransform)view.Transform.GetChild(0)).AnchoredPosition.X, 0.01f);
    }

    [Fact]
    public void Progress_animates_at_time_scale_zero_and_a_direct_value_ends_the_animation()
    {
        var progress = Make<Progressor>(
            """ "Time": 0.5, "progressorTargets": [".:ImageProgressorTarget", ".:LettrixProgressorTarget"] """,
            """ "Image": {}, "Text": {}, "ImageProgressorTarget": {}, "LettrixProgressorTarget": { "label": ".", "prefix": "x", "multiplier": 100 }, """
        );
        Time.Scale = 0;
        progress.SetValue(1, true);
        Run(0.1f);
        Assert.InRange(progress.GetComponent<Image>()!.FillAmount, 0.1f, 0.9f);
        progress.SetValue(0.5f, false);
        Run(1);
        Assert.Equal("x50", progress.GetComponent<Text>()!.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_panel_that_its_hide_listener_shows_again_stays_active(bool instant)
    {
        var panel = Make<UIAnimatable>(Animations);
        panel.Show();
        panel.onHide.AddListener(panel.Show);
        panel.Hide(instant);
        Run(1);
        Assert.Equal((true, Vector3.One), (panel.SceneObject.ActiveSelf, panel.Transform.LocalScale));
    }

    [Fact]
    public void An_animator_hide_deactivates_the_panel_after_the_state_length_in_real_time()
    {
        Resources.AddText(
            "Panel",
            """
            { "assets": {
                "Clip": { "type": "AnimationClip", "_length": 0.3 },
                "Controller": { "type": "AnimatorController", "_states": {
                    "Hiding": { "_clip": "Panel/Clip", "on": { "Show": "Shown" }, "behaviours": [{ "type": "UIAnimationState" }] },
                    "Shown": { "on": { "Hide": "Hiding" } }
                } }
            } }
            """
        );
        var panel = Make<UIAnimatable>(
            """ "HasAnimator": true """,
            """ "Animator": { "_controller": "Panel/Controller" }, """
        );
        Time.Scale = 0;
        for (var round = 0; round < 2; round++)
        {
            panel.Show();
            Run(0.5f);
            panel.Hide(false);
            Run(0.2f);
            Assert.True(panel.SceneObject.ActiveSelf);
            Run(0.2f);
            Assert.False(panel.SceneObject.ActiveSelf);
        }
        panel.Show();
        panel.GetComponent<Animator>()!.Play("Hiding");
        panel.Hide(false);
        Assert.False(panel.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Adding_coins_during_a_collection_keeps_its_total_and_end_callback()
    {
        var (coins, ends) = (Make<UICoinCollect>(Coins, """ "Canvas": {}, """), 0);
        coins.Set(0, 20, null);
        coins.PlayAnimation(0, () => ends++);
        Run(0.5f);
        coins.Add(5);
        Run(3);
        coins.Add(5);
        Run(3);
        Assert.Equal((30, 1), (coins.Current, ends));
    }
}
