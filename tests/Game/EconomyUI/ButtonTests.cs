/*
 * Checks buttons as the player meets them: the badges that name their key or gamepad button, the
 * focus, click events, purchases, steppers and the squash animation. Some scenarios run in a real
 * level or menu, others load the Galleries/Buttons scene or put a single button named Tested on
 * screen with SpawnButton. Badges finds the key hints for the scenarios that compare them with the
 * device in use.
 */
using Game;

namespace Tests;

public sealed class ButtonTests : MenuTest
{
    [Fact]
    public void Badges_show_the_keys_again_as_soon_as_the_keyboard_or_the_mouse_is_used()
    {
        Launch(8);
        Assert.Equal("Cap", Shown());
        // Each way of leaving the gamepad starts from the pad display, so the second round does
        // not merely see the result of the first.
        foreach (var leavePad in (Action[])[() => Clock.Press(Key.Q), () => Input.MoveMouse(new(300, 300))])
        {
            Press(PadButton.Up);
            Assert.Equal("Pad", Shown());
            leavePad();
            Clock.Frames(1);
            Assert.Equal("Cap", Shown());
        }

        // Joins the distinct names of the active badge parts. A result of just "Cap" or "Pad"
        // therefore also proves that no badge shows the other device; a mixture would give both
        // names.
        static string Shown() =>
            string.Join(
                ' ',
                Badges().SelectMany(badge => badge.Children).Where(IsShown).Select(part => part.Name).Distinct()
            );

        static bool IsShown(Transform part) => part.SceneObject.ActiveSelf;
    }

    [Theory]
    [InlineData("Page", "Rocket")]
    [InlineData("Page", "Cards")]
    [InlineData("Page", "Shop")]
    [InlineData("Knocked out", "Revive")]
    [InlineData("Knocked out", "Skip")]
    [InlineData("Loot box", "Speed")]
    [InlineData("Loot box", "Health")]
    [InlineData("Host", "Leave")]
    [InlineData("Cannon", "Leave")]
    [InlineData("Cannon", "Button")]
    public void The_gamepad_button_on_a_badge_presses_the_button_that_has_the_badge(string place, string name)
    {
        var next = place switch
        {
            "Loot box" => """ "Box": { "from": "Obstacles/LootBox", "at": [0, 0, 3] } """,
            "Cannon" => """ "Cannon": { "from": "Things/Cannon", "at": [0, 0, 3] } """,
            _ => Person("Guard", 0, 5, "Host"),
        };
        SceneOf = _ => Scene($"{next}, {Person("Guard", 15, 50)}, {Person("Guard", -15, 50, "Last")}");
        Begin(8, ("Inventory/Coin", 100));
        if (place != "Page")
            Play();
        if (place == "Knocked out")
            KnockOut();
        // The host and the cannon have to be walked to, while the other places show their button
        // without steering.
        Steer(0, place is "Host" or "Cannon" ? 0.5f : 0);
        RunUntil(() => Owner() is not null, text: name);
        Steer(0, 0);
        // Entering a host can open the ability choice a moment later, and that choice would take
        // the button press. The wait lets it appear so that the first card can close it.
        Run(1);
        if (Level.IsChoosingAbility)
            Clock.Press(Key.D1);
        // Select switches the badges to the gamepad before the icon is read.
        Press(PadButton.Select);
        var owner = Owner()!;
        var icon = owner.Find("Key/Pad/Icon")!.GetComponent<Image>()!.Sprite!;
        var clicked = new List<Button>();
        Button.AnyClicked += clicked.Add;

        // The last segment of the sprite path is the name of a PadButton, so the button to press
        // is read from the picture the player sees.
        Press(Enum.Parse<PadButton>(icon.Name.Split('/')[^1]));

        // Exactly one button may react, and it must be the one under the badge's parent or that
        // parent itself.
        Assert.True(Assert.Single(clicked).Transform.IsChildOf(owner));

        // SingleOrDefault gives null while no badge has such a parent, which RunUntil waits on,
        // and throws if two badges do.
        Transform? Owner() => Badges().Select(badge => badge.Parent!).SingleOrDefault(parent => parent.Name == name);
    }

    /// <summary>The stand-ins for ads have buttons that paint no frame around themselves.</summary>
    [Theory]
    [InlineData("Banner")]
    [InlineData("CrossPromotion")]
    [InlineData("Advertisement")]
    public void The_focus_moves_only_to_buttons_that_look_focused(string ad)
    {
        Begin(level: 8);
        ServiceDialog.Open("Services/" + ad);
        // The button that closes a full-screen ad appears after some seconds.
        Run(6);

        // Looking focused means having a Plate, so the focus must skip the ad's own buttons in
        // whichever direction it moves.
        foreach (var button in (PadButton[])[PadButton.Up, PadButton.Up, PadButton.Down, PadButton.Right])
        {
            Press(button);
            Assert.NotNull(Focus.Current!.GetComponent<Plate>());
        }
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
        // With the time scale at 0 the 0.2 second delay of the event must still run out, or the
        // count would stay at 0.
        Time.Scale = 0;
        ClickFirst("/Tested");
        Assert.Equal(1, raises);
        Tap(Key.Enter);
        Assert.Equal(2, raises);
    }

    /// <summary>
    /// With 30 coins the price is paid and 0 are left. With 29 the purchase fails, unless a video
    /// is offered, which grants the same 3 gems and leaves the 29 coins alone.
    /// </summary>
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
        // Only the case that offers a video has an ad to end.
        Advertisement.Current?.End(AdEnding.Watched);
        GameRun.Run(0.5f);
        // Launching again makes the counts come from the save rather than from memory.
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

        // One click has moved the bar to 0.5; holding the button then repeats the step until the
        // bar reaches 1, where the button disables itself.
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
        // The second press comes straight after the click, while the icon may still be springing
        // back. Had the animation taken the scale of that moment as its resting size, the icon
        // would not end at exactly 1.
        Input.Set(MouseButton.Left, true);
        Clock.Run(0.5f);
        Assert.Equal(0.7f, icon.LocalScale.Y, 0.001f);
        Input.Set(MouseButton.Left, false);
        Clock.Run(0.5f);
        Assert.Equal(1, icon.LocalScale.Y, 0.001f);
    }

    private static IEnumerable<Transform> Badges() =>
        Scenes.FindComponents<ShowByDevice>().Select(badge => badge.Transform).Where(badge => badge.Name == "Key");

    /// <summary>
    /// Takes the button's extra component as raw JSON. The button is main, so Enter presses it too,
    /// and the two frames let it start up before it is used.
    /// </summary>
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
