using Raylib_cs;
using MouseButton = Engine.MouseButton;

namespace Tests;

[Trait("Needs", "Window")]
public sealed class GalleryTests : EngineTest
{
    public GalleryTests()
    {
        Scenes.Load("Gallery");
    }

    [Fact]
    public void The_window_shows_the_gallery()
    {
        var picture = TestWindow.Run(() => { }, prepare: () => Scenes.Prepare("Gallery"));
        var colors = new HashSet<(int, int, int)>();
        for (var y = 0; y < picture.Height; y += 4)
        for (var x = 0; x < picture.Width; x += 4)
        {
            var color = Raylib.GetImageColor(picture, x, y);
            colors.Add((color.R / 16, color.G / 16, color.B / 16));
        }
        Raylib.UnloadImage(picture);
        Assert.True(colors.Count > 100, $"{colors.Count} colors");
    }

    [Fact]
    public void Every_button_on_every_stand_can_be_pressed_without_an_error()
    {
        Run(0.1f);
        var stands = Stands();
        var seen = new HashSet<SceneObject>();
        do
        {
            Run(0.5f);
            foreach (var button in Scenes.FindComponents<Button>().Where(button => !IsWay(button)))
            {
                button.Click();
                seen.Add(button.SceneObject);
                Run(0.5f);
            }
            stands.Next();
        } while (stands.Open != 0);
        Run(4);
        Assert.Empty(Log.Errors);
        Assert.True(seen.Count > 15, $"{seen.Count} buttons");
    }

    [Fact]
    public void Arrow_keys_lead_from_stand_to_stand_and_up_and_down_choose_what_to_press()
    {
        Run(0.1f);
        Press(Key.Right);
        Assert.Equal(1, Stands().Open);
        Press(Key.Left);
        Press(Key.Left);
        Assert.Equal(7, Stands().Open);
        Press(Key.Right);
        Press(Key.Down);
        Assert.Equal("Dance", Focus.Current?.Name);
        Press(Key.Down);
        Assert.Equal("Cheer", Focus.Current?.Name);
    }

    [Fact]
    public void A_click_reaches_the_thing_under_it_in_the_scene()
    {
        Run(0.1f);
        Stands().Open = 3;
        Run(1.5f);
        var toy = Scenes.FindComponents<EventTrigger>().First(found => found.Name == "Toy").Transform;
        var middle = Camera.Main!.WorldToScreenPoint(toy.Position + Vector3.UnitY / 2);
        Input.MoveMouse(new Vector2(middle.X, middle.Y));
        Input.Set(MouseButton.Left, true);
        Run(0.2f);
        Assert.True(toy.Position.Y > 0.5f, $"the toy is at {toy.Position}");
    }

    [Fact]
    public void A_marble_lights_up_the_chimes_that_it_rolls_over()
    {
        var lit = new HashSet<string>();
        for (var i = 0; i < 400; i++)
        {
            Runtime.Frame(Step);
            foreach (var chime in Scenes.FindComponents<TriggerEvents>())
                if (chime.GetComponent<Block>()!.Glow > 0.3f)
                    lit.Add(chime.Name);
        }
        Assert.Equal(8, lit.Count);
    }

    private static Pages Stands() => Scenes.FindComponents<Pages>().First(pages => pages.Name == "Stands");

    private static bool IsWay(Button button) =>
        button.Transform.Parent?.Name == "Marks" || button.Name is "Back" or "Onward";
}
