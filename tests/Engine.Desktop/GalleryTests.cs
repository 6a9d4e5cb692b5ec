/*
 * Checks the gallery scene as a whole: that it draws, that its buttons work, and that keys and the
 * pointer reach it. The constructor loads the scene for each test. The rendering test then hands
 * it to TestWindow, while the others advance frames themselves with Run, Press or Runtime.Frame.
 * Stands, buttons and the toy are found by name, so renaming them in the scene breaks the tests.
 */
using Raylib_cs;
using MouseButton = Engine.MouseButton;

namespace Tests;

[Trait("Needs", "Window")]
public sealed class GalleryTests : EngineTest
{
    public GalleryTests()
    {
        Scenes.Load("Galleries/Engine");
    }

    [Fact]
    public void Gallery_renders_in_the_window()
    {
        var screenshot = TestWindow.Run(() => { }, prepare: () => Scenes.Prepare("Galleries/Engine"));
        // Dividing each channel by 16 leaves 16 levels, so 200 and 205 both count as 12 and faint
        // shading adds no color.
        var colors = new HashSet<(int, int, int)>();
        for (var y = 0; y < screenshot.Height; y += 4)
        for (var x = 0; x < screenshot.Width; x += 4)
        {
            var color = Raylib.GetImageColor(screenshot, x, y);
            colors.Add((color.R / 16, color.G / 16, color.B / 16));
        }
        Raylib.UnloadImage(screenshot);
        Assert.True(colors.Count > 100, $"{colors.Count} colors");
    }

    [Fact]
    public void Clicking_every_button_on_every_stand_logs_no_error()
    {
        Run(0.1f);
        var stands = Stands();
        var clicked = new HashSet<SceneObject>();
        // The body runs before the check because the tour starts at stand 0 and ends when Next
        // wraps round to it.
        do
        {
            Run(0.5f);
            // Navigation buttons would switch the stand in the middle of the loop.
            foreach (var button in Scenes.FindComponents<Button>().Where(button => !IsNavigation(button)))
            {
                button.Click();
                clicked.Add(button.SceneObject);
                Run(0.5f);
            }
            stands.Next();
        } while (stands.Open != 0);
        // Gives delayed effects of the last clicks time to log their errors.
        Run(4);
        Assert.Empty(Log.Errors);
        Assert.True(clicked.Count > 15, $"{clicked.Count} buttons");
    }

    [Fact]
    public void Left_and_right_keys_switch_stands_and_the_down_key_moves_the_focus()
    {
        Run(0.1f);
        Press(Key.Right);
        Assert.Equal(1, Stands().Open);
        // From stand 1, the first press leads to 0 and the second wraps round to the last, 7.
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
    public void Click_reaches_the_scene_object_under_the_pointer()
    {
        Run(0.1f);
        Stands().Open = 3;
        Run(1.5f);
        var toy = Scenes.FindComponents<EventTrigger>().First(found => found.Name == "Toy").Transform;
        var center = Camera.Main!.WorldToScreenPoint(toy.Position + Vector3.UnitY / 2);
        Input.MoveMouse(new Vector2(center.X, center.Y));
        // The button is not released, so the press alone has to lift the toy.
        Input.Set(MouseButton.Left, true);
        Run(0.2f);
        Assert.True(toy.Position.Y > 0.5f, $"the toy is at {toy.Position}");
    }

    [Fact]
    public void Marble_lights_up_every_chime_it_rolls_over()
    {
        var lit = new HashSet<string>();
        for (var i = 0; i < 400; i++)
        {
            Runtime.Frame(Step);
            // Looks after every frame and collects names, so the chimes need not glow at the same
            // time.
            foreach (var chime in Scenes.FindComponents<TriggerEvents>())
                if (chime.GetComponent<Block>()!.Glow > 0.3f)
                    lit.Add(chime.Name);
        }
        Assert.Equal(8, lit.Count);
    }

    private static Pages Stands() => Scenes.FindComponents<Pages>().First(pages => pages.Name == "Stands");

    private static bool IsNavigation(Button button) =>
        button.Transform.Parent?.Name == "Marks" || button.Name is "Back" or "Onward";
}
