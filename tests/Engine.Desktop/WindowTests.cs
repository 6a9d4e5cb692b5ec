/*
 * Runs the engine in a real window and checks its pixels, its input and its allocations. Rendering
 * tests build their scene in the callback given to Run, which first sets up a camera that looks
 * straight down, and then read colors from the returned screenshot with At. Input tests add a
 * Watcher beforehand, send input through xdotool or Bot, and mostly end the run with an isDone
 * callback once the Watcher has seen enough. Each test unloads its screenshot itself, as that
 * memory is not garbage collected.
 */
using System.Collections;
using System.Diagnostics;
using Raylib_cs;
using Tests.Play;
using Color = Engine.Color;
using Image = Raylib_cs.Image;
using Mesh = Engine.Mesh;
using MouseButton = Engine.MouseButton;

namespace Tests;

[Trait("Needs", "Window")]
public sealed class WindowTests : EngineTest
{
    [Fact]
    public void Block_renders_in_its_color_and_casts_a_shadow_away_from_the_sun()
    {
        var screenshot = Run(() =>
        {
            // The sun stands at 45 degrees on the right. The red block is 2 high and ends at x =
            // -1, so its shadow reaches to -3: the sample at -2 lies in it and the one at 2 in the
            // sun.
            Lighting.ToSun = Vector3.Normalize(new Vector3(1, 1, 0));
            AddBlock(new Vector3(0, -0.5f, 0), new Vector3(30, 1, 30), "#FFFFFF");
            AddBlock(new Vector3(0, 1, 0), new Vector3(2), "#FF0000");
        });
        var (block, shade, ground) = (At(screenshot, 0), At(screenshot, -2), At(screenshot, 2));
        Raylib.UnloadImage(screenshot);
        Assert.True(block.R > 200 && block.G < 60, $"the block is {block}");
        Assert.True(ground.G > shade.G + 60, $"the ground is {ground} in the sun and {shade} in the shadow");
    }

    /// <summary>
    /// The body spans x from -4 to 4 and the roof from 1 to 9. At -3 the hat covers the body but
    /// belongs to the same root, so no silhouette may show there. At 3 the roof hides the body,
    /// which must show in green, and at 5 there is only roof.
    /// </summary>
    [Fact]
    public void Silhouette_shows_only_where_another_object_hides_its_blocks()
    {
        Resources.AddText(
            "Test",
            """
            { "template": {
                "components": { "Block": { "_size": [8, 1, 2], "_color": "#FF0000" }, "Silhouette": { "_root": ".", "_color": "#00FF00" } },
                "children": { "Hat": { "at": [-3, 1, 0], "components": { "Block": { "_color": "#0000FF" } } } }
            } }
            """
        );
        var screenshot = Run(() =>
        {
            Instantiate(Resources.Load<SceneObject>("Test")!);
            AddBlock(new Vector3(5, 3, 0), new Vector3(8, 1, 12), "#000000");
        });
        var (hat, open, hidden, roof) = (At(screenshot, -3), At(screenshot, 0), At(screenshot, 3), At(screenshot, 5));
        Raylib.UnloadImage(screenshot);
        Assert.True(hat.B > 200 && hat.G < 60, $"the hat is {hat}");
        Assert.True(open.R > 100 && open.G < 60, $"the visible side, in the roof's shadow, is {open}");
        Assert.True(hidden.G > 200 && hidden.R < 60, $"the hidden side is {hidden}");
        Assert.True(roof.G < 60, $"the roof is {roof}");
    }

    [Fact]
    public void Vignette_tints_the_corners_but_not_the_middle()
    {
        var screenshot = Run(() =>
        {
            var vignette = new SceneObject("Screen").AddComponent<PostProcessing>().Vignette;
            (vignette.Color, vignette.Intensity) = (Color.Black, 1);
            // The white block is larger than the view, so a dark corner can come only from the
            // vignette.
            AddBlock(Vector3.Zero, new Vector3(30, 1, 30), "#FFFFFF");
        });
        var (middle, corner) = (At(screenshot, 0), Raylib.GetImageColor(screenshot, 0, 0));
        Raylib.UnloadImage(screenshot);
        Assert.True(middle.G > 200, $"the middle is {middle}");
        Assert.True(corner.G < 20, $"the corner is {corner}");
    }

    [Fact]
    public void Scene_renders_at_a_reduced_scale_with_antialiasing()
    {
        var screenshot = Run(() =>
        {
            RenderSettings.Active.RenderScale = 0.5f;
            RenderSettings.Active.Smoothing = true;
            AddBlock(Vector3.Zero, new Vector3(4), "#00FF00");
        });
        // The block is 4 wide, so it ends exactly at 2: the samples lie in its middle, on its edge
        // and in the sky.
        var (block, edge, sky) = (At(screenshot, 0), At(screenshot, 2), At(screenshot, 4));
        Raylib.UnloadImage(screenshot);
        Assert.True(block.G > 200 && block.R < 80, $"the block is {block}");
        Assert.True(sky.B > 150, $"the sky is {sky}");
        // Upscaling blends the pixels at the block's edge.
        Assert.InRange(edge.R, block.R + 30, sky.R - 30);
    }

    [Fact]
    public void Generated_mesh_renders_its_latest_data_after_growing()
    {
        var screenshot = Run(() =>
        {
            var leaf = new SceneObject("Leaf").AddComponent<MeshRenderer>();
            leaf.Mesh = new Mesh();
            leaf.StartRoutine(Grow(leaf.Mesh));
        });
        var (left, right, sky) = (At(screenshot, -1.5f), At(screenshot, 1.5f), At(screenshot, 4));
        Raylib.UnloadImage(screenshot);
        Assert.True(left.G > 200 && left.R < 80, $"its left is {left}");
        Assert.True(right.G > 200 && right.R < 80, $"its right is {right}");
        Assert.True(sky.B > 150, $"the sky is {sky}");

        // Shows a red strip of 4 points first and, two frames later, a green one of 2002. The
        // screenshot turns green on both sides only if the larger data replaces what was uploaded
        // before.
        static IEnumerator Grow(Mesh mesh)
        {
            BuildStrip(mesh, 1, new Color(1, 0, 0));
            yield return null;
            yield return null;
            BuildStrip(mesh, 1000, new Color(0, 1, 0));
        }

        // Fills the same square, from -2 to 2 in x and z, with any number of strips, so only the
        // amount of data differs.
        static void BuildStrip(Mesh mesh, int strips, Color color)
        {
            var points = new Vector3[strips * 2 + 2];
            // Points come in pairs: i / 2 is a whole number that gives the column, i % 2 the near
            // or far side. One strip gives x = -2, -2, 2, 2 and z = -2, 2, -2, 2.
            for (var i = 0; i < points.Length; i++)
                points[i] = new Vector3(i / 2 * 4f / strips - 2, 0, i % 2 * 4 - 2);
            // Every three consecutive points form a triangle, two per strip: one strip gives (0,
            // 1, 2) and (1, 2, 3).
            var triangles = Enumerable.Range(0, strips * 2).SelectMany(i => (int[])[i, i + 1, i + 2]).ToArray();
            mesh.Set(points, triangles, Enumerable.Repeat(color, points.Length).ToArray());
        }
    }

    [Fact]
    public void Template_snapshot_has_a_transparent_background_and_leaves_no_objects_behind()
    {
        Resources.AddText(
            "Test",
            """
            { "templates": {
                "Brick": {
                    "components": { "Block": { "_size": [2, 1, 1], "_color": "#FF0000" } },
                    "children": { "Top": { "at": [0, 0.6, 0], "components": { "Block": { "_size": [0.4, 0.4, 0.4], "_color": "#00FF00" } } } }
                },
                "Booth": {
                    "components": { "SnapshotTaker": { "_camera": "./Eye", "_snapshotPoint": "." } },
                    "children": { "Eye": { "active": false, "components": { "Camera": { "_fieldOfView": 45 } } } }
                }
            } }
            """
        );
        // White is opaque, so the check for a transparent background fails if the callback never
        // sets these values.
        var (width, above, brick, below) = (0, Color.White, Color.White, Color.White);
        var screen = Run(() =>
        {
            var booth = Instantiate(Resources.Load<SceneObject>("Test/Booth")!);
            booth.Transform.Position = new Vector3(0, -50, 0);
            booth
                .GetComponent<SnapshotTaker>()!
                .TakeSnapshotSprite(
                    Resources.Load<SceneObject>("Test/Brick")!,
                    Color.White,
                    64,
                    64,
                    out var sprite,
                    out var icon
                );
            // Counts the opaque pixels in the middle row. The brick has to fill most of the 64
            // pixels without taking up the whole width, hence 48 to 63 below.
            width = Enumerable.Range(0, 64).Count(x => icon[x, 32].A == 1);
            (above, brick, below) = (icon[32, 15], icon[32, 32], icon[32, 49]);
            Assert.Same(icon, sprite.Texture);
            // The booth's only child must be its Eye again, with no copy of the brick left under
            // it.
            Assert.Equal(1, booth.Transform.ChildCount);
        });
        Raylib.UnloadImage(screen);
        Assert.Equal(0, below.A);
        // These are engine colors with channels from 0 to 1, unlike the screenshot's 0 to 255.
        Assert.True(above.G > 0.5f && above.R < 0.3f, $"its top is {above}");
        Assert.True(brick.R > 0.5f && brick.G < 0.3f, $"the brick is {brick}");
        Assert.InRange(width, 48, 63);
    }

    [Fact]
    public void Very_short_key_presses_and_clicks_reach_the_game()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The tool that simulates key presses exists only on Linux");
        var watcher = new SceneObject("Watcher").AddComponent<Watcher>();
        // The key and the button go down and up with no pause between, so both changes can fall
        // into one frame. The short sleep lets the window start running first.
        const string Play = "sleep 0.3; xdotool key w mousemove 640 360 click 1";
        // The shell is not awaited, because frames must go on while it sleeps and types. The run
        // ends at the release, the last event sent.
        Raylib.UnloadImage(Run(() => Process.Start("sh", ["-c", Play]), () => watcher.Releases > 0));
        Assert.Equal((1, 1, 1), (watcher.Keys, watcher.Presses, watcher.Releases));
        Assert.Equal(new Vector2(320, 180), watcher.ClickedAt);
    }

    [Fact]
    public void Mouse_button_that_was_pressed_outside_the_window_and_released_over_it_does_not_click()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The tool that simulates clicks exists only on Linux");
        var watcher = new SceneObject("Watcher").AddComponent<Watcher>();
        Raylib.UnloadImage(Run(() => { }, IsDone));
        Assert.Equal(0, watcher.Presses);

        static bool IsDone()
        {
            // Waiting for the tool keeps press and release in order. The ten frames after each
            // step give the event time to arrive before the next step or the end of the run.
            if (Time.FrameCount == 5)
                Process.Start("xdotool", "mousemove 10 10 mousedown 1").WaitForExit();
            else if (Time.FrameCount == 15)
                Process.Start("xdotool", "mousemove 640 360 mouseup 1").WaitForExit();
            return Time.FrameCount > 25;
        }
    }

    [Fact]
    public void Window_that_lost_focus_while_it_opened_is_paused_until_it_returns()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The tool that moves the focus exists only on Linux");
        var watcher = new SceneObject("Watcher").AddComponent<Watcher>();
        var wasPaused = false;
        Raylib.UnloadImage(Run(LoseFocus, IsDone));
        Assert.Equal((true, false), (wasPaused, watcher.IsPaused));

        static void LoseFocus()
        {
            // The root window receives the focus.
            Process.Start("xdotool", "mousemove 1000 600 windowfocus 1").WaitForExit();
            // Takes in the loss of focus while the game is still starting, before its first frame.
            Raylib.PollInputEvents();
        }

        bool IsDone()
        {
            // Notes the pause before giving the focus back; afterwards the same flag must turn
            // false. The run ends only after frame 12, so it cannot finish before this step.
            if (Time.FrameCount == 5)
            {
                wasPaused = watcher.IsPaused;
                Process.Start("xdotool", $"search --name ^{TestWindow.Title}$ windowfocus").WaitForExit();
            }
            return Time.FrameCount > 12 && !watcher.IsPaused;
        }
    }

    [Fact]
    public void Mouse_points_at_the_right_pixel_on_a_dense_screen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only the X server's pixel density can be changed");
        var watcher = new SceneObject("Watcher").AddComponent<Watcher>();
        // Must exist before Run opens the window, and is disposed only when the test ends.
        using var _ = new DenseScreen();
        var screenshot = Run(
            () => Process.Start("sh", ["-c", "sleep 0.3; xdotool mousemove 900 200 click 1"]),
            () => watcher.Releases > 0
        );
        Assert.Equal((1280, 720), (screenshot.Width, screenshot.Height));
        Raylib.UnloadImage(screenshot);
        // The game measures y from the bottom of the window, which is 720 pixels high here: 720 -
        // 200 = 520.
        Assert.Equal(new Vector2(900, 520), watcher.ClickedAt);
    }

    [Fact]
    public void Simulated_click_keeps_its_position_while_the_mouse_rests()
    {
        var watcher = new SceneObject("Watcher").AddComponent<Watcher>();
        var point = new Vector2(100, 50);
        Raylib.UnloadImage(Run(() => { }, IsDone));
        Assert.Equal(point, watcher.ClickedAt);

        bool IsDone()
        {
            // The real pointer does not move, so its resting position must not replace the
            // simulated one before the Watcher reads it.
            if (Time.FrameCount == 12)
                Bot.Click(point);
            return watcher.Releases > 0;
        }
    }

    [Fact]
    public void Steady_frame_allocates_nothing()
    {
        var meter = new SceneObject("Meter").AddComponent<Meter>();
        var screenshot = Run(() =>
        {
            // Blocks in two colors and a running particle system give each frame varied work to
            // do. What this setup allocates does not count, as the Meter keeps only the smallest
            // difference.
            for (var i = 0; i < 20; i++)
                AddBlock(new Vector3(i, 0, 0), Vector3.One, i % 2 == 0 ? "#FF0000" : "#00FF0080");
            new SceneObject("Sparks").AddComponent<ParticleSystem>().Rate = 100;
        });
        Raylib.UnloadImage(screenshot);
        // Least starts at the largest long, so the test also fails if the Meter never compares two
        // frames.
        Assert.Equal(0, meter.Least);
    }

    /// <summary>Renders a top-down view that is ten meters high.</summary>
    private static Image Run(Action start, Func<bool>? isDone = null) =>
        TestWindow.Run(
            () =>
            {
                // Turned by 90 degrees, the camera looks down from y = 10, with x running to the
                // right in the picture. In a screenshot 720 pixels high, one meter takes 72
                // pixels, so At(screenshot, 2) reads 144 pixels right of the center.
                var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
                camera.Transform.Position = new Vector3(0, 10, 0);
                camera.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
                camera.Orthographic = true;
                // Comes after the camera is set up, so a test can rely on it from its first line.
                start();
            },
            isDone
        );

    /// <summary>The screenshot's color at a distance in meters to the right of the center.</summary>
    private static Raylib_cs.Color At(Image screenshot, float meters) =>
        Raylib.GetImageColor(
            screenshot,
            screenshot.Width / 2 + (int)(meters * screenshot.Height / 10),
            screenshot.Height / 2
        );

    private static void AddBlock(Vector3 position, Vector3 size, string color)
    {
        var block = new SceneObject("Block").AddComponent<Block>();
        block.Transform.Position = position;
        block.Size = size;
        block.Color = Color.Parse(color);
    }

    /// <summary>Records the fewest bytes allocated between two frames.</summary>
    private sealed class Meter : Component, IFrameTick
    {
        /// <summary>
        /// Zero means that no frame has been measured yet, so the first tick only stores its
        /// reading.
        /// </summary>
        private long _before;

        public long Least { get; private set; } = long.MaxValue;

        public void FrameTick()
        {
            // Counts this thread's allocations only. The difference between two ticks covers a
            // whole frame, including the drawing between them.
            var now = GC.GetAllocatedBytesForCurrentThread();
            if (_before > 0)
                Least = Math.Min(Least, now - _before);
            _before = now;
        }
    }

    /// <summary>
    /// Records what the game itself sees of keys, clicks and pauses, for tests to compare with what
    /// they sent.
    /// </summary>
    private sealed class Watcher : Component, IFrameTick
    {
        public int Keys { get; private set; }

        public int Presses { get; private set; }

        public int Releases { get; private set; }

        public Vector2 ClickedAt { get; private set; }

        public bool IsPaused { get; private set; }

        /// <summary>
        /// A press or release is reported in one frame only, so adding one for each frame that
        /// reports it counts the events.
        /// </summary>
        public void FrameTick()
        {
            Keys += Input.WasPressed(Key.W) ? 1 : 0;
            Presses += Input.WasPressed(MouseButton.Left) ? 1 : 0;
            Releases += Input.WasReleased(MouseButton.Left) ? 1 : 0;
            // The position is taken in the frame of the press, so later movement does not change
            // it.
            if (Input.WasPressed(MouseButton.Left))
                ClickedAt = Input.MousePosition;
        }

        protected override void WhenPaused(bool paused) => IsPaused = paused;
    }
}
