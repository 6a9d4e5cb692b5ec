/*
 * Loads the whole Galleries/States scene and plays it as a user would, by opening stands and
 * pressing buttons, then checks what the states on them have done. Open selects a stand by its
 * index and runs a moment so that it takes effect, Press clicks the button with a given name, and
 * Run advances time before the checks. Objects are found by name or path, so the tests depend on
 * the scene's names and on the order of its stands.
 */
using Game;

namespace Tests;

/// <summary>Opens the state gallery standalone, like a level under test.</summary>
public sealed class StateGalleryTests : EngineTest
{
    public StateGalleryTests()
    {
        TestFiles.Forget();
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/States");
        Run(1);
    }

    [Fact]
    public void States_on_every_stand_are_running()
    {
        Run(2);
        var direction = Vector3.Normalize(FindOnStands("Lane/Runner").Position - FindOnStands("Free").Position);
        Assert.InRange(Vector3.Dot(FindOnStands("Free").Forward, direction), 0.8f, 1.01f);
        Assert.InRange(FindOnStands("Upright").Forward.Y, -0.01f, 0.01f);

        var lamps = new HashSet<string>();
        // Collects each distinct pair of lamp states over 160 steps. Exactly two pairs may occur,
        // so a step with both lamps lit or both dark would add a third and fail.
        for (var i = 0; i < 160; i++, Run(Step))
            lamps.Add(
                $"{FindOnStands("Post/Red/On").SceneObject.ActiveSelf} {FindOnStands("Post/Green/On").SceneObject.ActiveSelf}"
            );
        Assert.Equal(["False True", "True False"], lamps.Order());

        var cap = FindOnStands("Post/Cap/On").SceneObject;
        Assert.True(cap.ActiveSelf);
        Open(1);
        Press("Stop");
        Assert.False(cap.ActiveSelf);

        Assert.Contains(Scenes.FindComponents<ParticleListener>(true), blast => blast.Name.StartsWith("Blast"));

        Open(3);
        Press("Left");
        Run(0.3f);
        var walk = Assert.IsType<Vector2MixerState>(Only<ClipsterLayerPlayerState>().CurrentPrimeState);
        Assert.Equal(new(-1, 0), walk.Parameter);

        Open(4);
        Press("Rest");
        Assert.All(Only<ActorGroup>().Actors, fan => Assert.False(fan.IsRunning));

        Open(5);
        var camera = FindOnStands("Operator").Parent!.GetComponentInChildren<VirtualCamera>(true)!;
        Press("Kick");
        Run(0.1f);
        // Sampled during the kick, which raises the view above the 60 that Rest brings back.
        Assert.InRange(camera.FieldOfView, 66, 74);
        Press("Rest");
        Assert.Equal((60, 0), (camera.FieldOfView, Only<CameraTargetGroup>().Count));
    }

    [Fact]
    public void Every_button_can_be_pressed_twice_without_an_error()
    {
        for (var stand = 0; stand < Stands.Transform.ChildCount; stand++)
        {
            Open(stand);
            // The buttons are looked up anew in each round, so those that the first round showed
            // or hid are taken as they are then.
            for (var round = 0; round < 2; round++)
                foreach (var button in Scenes.FindComponents<Button>())
                    if (button.Name is not ("Back" or "Onward") || button.Transform.Parent?.Name == "Actions")
                    {
                        button.Click();
                        Run(0.3f);
                    }
        }
    }

    [Fact]
    public void Signal_machine_follows_its_channels_and_the_nested_machine_alternates()
    {
        Open(6);
        var fans = Array.ConvertAll(
            ["Left", "Right"],
            name => Stands.Transform.Find("Turns/" + name)!.GetComponent<MonoActor>()!
        );
        foreach (
            var (buttons, seconds, running) in new[]
            {
                ("Right", 4f, "-+"),
                ("Right", 0.1f, "-+"),
                ("Left", 0.1f, "+-"),
                // Raises within one frame are taken in the order of the machine's list.
                ("Break Right", 0.1f, "--"),
                ("Duet", 1, "+-"),
                ("", 1, "-+"),
                ("", 1.5f, "+-"),
            }
        )
        {
            // The rows build on each other, since the machines keep their state from one to the
            // next. The first sign stands for Left, the second for Right. An empty name presses
            // nothing and only lets time pass, in which the two fans take turns.
            Array.ForEach(buttons.Split(' ', StringSplitOptions.RemoveEmptyEntries), Press);
            Run(seconds);
            Assert.Equal(running, string.Concat(fans.Select(fan => fan.IsRunning ? '+' : '-')));
            Assert.All(fans, fan => Assert.Equal(fan.IsRunning, fan.Transform.Find("Spot")!.SceneObject.ActiveSelf));
        }
    }

    [Fact]
    public void Vanes_follow_the_wind_until_the_timer_stops_their_actor()
    {
        Open(7);
        var (wind, eased, reversed) = (FindOnStands("Wind"), FindOnStands("Eased"), FindOnStands("Reversed"));
        // The second round shows that Copy starts the vanes again after they have been stopped.
        for (var press = 0; press < 2; press++)
        {
            Press("Copy");
            Run(2.5f);
            Assert.InRange(Vector3.Dot(wind.Forward, eased.Forward), 0.95f, 1.01f);
            Assert.InRange(Vector3.Dot(wind.Forward, reversed.Forward), -1.01f, -0.99f);
            // Once stopped, the reversed vane no longer follows, so the wind turns away from being
            // its exact opposite.
            Run(2);
            Assert.InRange(Vector3.Dot(wind.Forward, reversed.Forward), -0.5f, 1);
        }
    }

    private static Pages Stands => Scenes.FindComponents<Pages>().Single(pages => pages.Name == "Stands");

    private static void Open(int stand)
    {
        Stands.Open = stand;
        Run(0.1f);
    }

    /// <summary>
    /// Needs exactly one found button of that name, so the right stand has to be open first.
    /// </summary>
    private static void Press(string name) =>
        Scenes.FindComponents<Button>().Single(button => button.Name == name).Click();

    /// <summary>
    /// T is bound only to class, so the cast to Component has to go by way of object. Kept objects
    /// are left out, as Single would fail on a second match.
    /// </summary>
    private static T Only<T>()
        where T : class =>
        Scenes.FindComponents<T>().Single(found => !Scenes.IsKept(((Component)(object)found).SceneObject));

    /// <summary>Finds an object on whichever stand has it.</summary>
    private static Transform FindOnStands(string path) =>
        Stands.Transform.Children.Select(stand => stand.Find(path)).First(found => found is not null)!;
}
