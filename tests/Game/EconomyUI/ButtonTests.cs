using Game;

namespace Tests;

public sealed class ButtonTests : MenuTest
{
    [Fact]
    public void Key_badges_are_invisible_while_a_gamepad_is_used()
    {
        Launch(8);
        Assert.Equal([1], Alphas());
        Press(PadButton.Up);
        Assert.Equal([0], Alphas());
        Clock.Press(Key.Q);
        Assert.Equal([1], Alphas());

        static IEnumerable<float> Alphas() =>
            Scenes.FindComponents<KeyboardHint>().Select(hint => hint.GetComponent<CanvasGroup>()!.Alpha).Distinct();
    }

    [Theory]
    [InlineData("OnPointerDown")]
    [InlineData("OnPointerUp")]
    [InlineData("OnClick")]
    public void A_click_and_a_key_press_each_raise_once_even_while_paused(string clickType)
    {
        var raises = 0;
        GameRun.Channel("Store/Closed").Register(() => raises++);
        SpawnButton(
            $$""" "RQRaiseEventOnClickType": { "clickType": "{{clickType}}", "_eventRaiseDelay": 0.2, "_event": "Store/Closed" } """
        );
        Time.Scale = 0;
        ClickFirst("/Tested");
        Assert.Equal(1, raises);
        Tap(Key.Enter);
        Assert.Equal(2, raises);
    }

    [Theory]
    [InlineData(30, false, 0, 3)]
    [InlineData(29, false, 29, 0)]
    [InlineData(29, true, 29, 3)]
    public void A_buy_button_grants_the_same_count_for_its_price_as_for_a_video(
        int coins,
        bool offersVideo,
        int coinsLeft,
        int gems
    )
    {
        Begin(7, ("Inventory/Coin", coins));
        SpawnButton(
            $$"""
            "BuyItemButton": { "_itemToBuy": "Inventory/Gem", "_buyCount": 3, "_buyWith": "Inventory/Coin", "_price": 30, "_canBuyWithRV": {{(
                offersVideo ? "true" : "false"
            )}}, "_buyEvent": "Store/Closed" }
            """
        );
        ClickFirst("/Tested");
        Advertisement.Current?.End(AdEnding.Watched);
        GameRun.Run(0.5f);
        Launch();
        Assert.Equal((coinsLeft, gems), (Coins, Count("Inventory/Gem")));
    }

    [Fact]
    public void A_held_stepper_moves_the_bar_to_its_end_and_switches_itself_off()
    {
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Buttons");
        GameRun.Run(2);
        var (bar, more) = (Scenes.FindComponent<Slider>()!, (Button)Reachable("Screen/More")[0]);
        ClickFirst("Screen/More");
        Assert.Equal(0.5f, bar.Value);

        Input.Set(MouseButton.Left, true);
        Clock.Run(1);
        Assert.Equal((1, false), (bar.Value, more.Interactable));
    }

    [Fact]
    public void A_pressed_icon_squashes_and_springs_back_even_if_pressed_again_meanwhile()
    {
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Buttons");
        GameRun.Run(2);
        var icon = Scenes.FindComponents<DoScaleButtonClick>().Single(found => found.Name == "Squash").Transform;
        Clock.Click(icon.Position);
        Input.Set(MouseButton.Left, true);
        Clock.Run(0.5f);
        Assert.Equal(0.7f, icon.LocalScale.Y, 0.001f);
        Input.Set(MouseButton.Left, false);
        Clock.Run(0.5f);
        Assert.Equal(1, icon.LocalScale.Y, 0.001f);
    }

    private static void SpawnButton(string component)
    {
        InlineTemplate.Spawn(
            $$"""
            "components": { "Canvas": { "_order": 50 }, "Image": {} },
            "children": { "Tested": { "from": "UI/Kit/Button", "components": { "Button": { "_isMain": true }, {{component}} } } }
            """
        );
        Clock.Frames(2);
    }
}
