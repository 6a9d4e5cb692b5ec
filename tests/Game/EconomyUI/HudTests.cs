/*
 * Tests the heads-up display in a running level: progress bar, edge marker for enemies out of
 * view, tutorial hand, health, frame rate and value texts. A test sets SceneOf before Launch, then
 * plays, places people around the mind and reads where the interface ended up on screen. Marker
 * and MarkerSide reduce the edge marker to hidden, left or right, and most marker tests rest on
 * them. People move by themselves, so tests that need exact positions place them again and run two
 * frames before reading.
 */
using Game;

namespace Tests;

public sealed class HudTests : ScreenTest
{
    /// <summary>
    /// Looks the image up anew on each access and skips disabled ones, so null means that no arrow
    /// is shown at this moment.
    /// </summary>
    private static Image? Marker =>
        Scenes
            .FindComponents<Image>()
            .Find(image => image.Enabled && PathOf(image.Transform).EndsWith("Marker/View/Arrow"));

    /// <summary>1 to the right of the screen's center, -1 to its left, and null while the marker is hidden.</summary>
    private static int? MarkerSide =>
        Marker is { } marker ? MathF.Sign(marker.Transform.Position.X - Screen.Width / 2) : null;

    /// <summary>
    /// The last image below each element is named after its state, so the expected string reads the
    /// bar from element to element. An empty string means that no bar elements exist, as on a bonus
    /// level or on level 41.
    /// </summary>
    [Theory]
    [InlineData(1, "Frame", "Now Later Later Later Later")]
    [InlineData(8, "Frame", "Done Now Later")]
    [InlineData(14, "Frame", "Done Done Done Later")]
    [InlineData(8, "Kinds/Bonus", "")]
    [InlineData(41, "Frame", "")]
    public void The_progress_bar_marks_the_levels_of_the_chunk_and_then_its_boss(
        int level,
        string frame,
        string markers
    )
    {
        SceneOf = _ => Scene(frame: frame);
        Launch(level);
        Play();
        Run(0.5f);
        var shown = Scenes
            .FindComponents<ProgressBarElement>()
            .Select(marker => marker.GetComponentsInChildren<Image>()[^1].Name);
        Assert.Equal(markers, string.Join(' ', shown));
    }

    /// <summary>
    /// Coordinates are relative to the world origin, near which the mind starts. The case behind
    /// the camera matters because projecting such a point mirrors it, yet x = 4 must still give the
    /// right side.
    /// </summary>
    [Theory]
    [InlineData(0, 8, null)]
    [InlineData(0, 13, null)] // At the top of the screen.
    [InlineData(13, 0, 1)]
    [InlineData(-13, 0, -1)]
    [InlineData(4, -12, 1)] // Behind the camera.
    public void The_marker_sticks_to_the_edge_on_the_side_of_an_enemy_out_of_view(float x, float z, int? side)
    {
        SceneOf = _ => Scene(Person("Civilian", x, z));
        Launch();
        Play();
        Run(0.1f);
        Assert.Equal(side, MarkerSide);
        // The rectangle leaves a margin of 45 pixels on all four sides. The check is skipped while
        // the marker is hidden, which the cases with a null side expect.
        if (Marker is { } marker)
            Assert.True(
                new Rect(45, 45, Screen.Width - 90, Screen.Height - 90).Contains(marker.Transform.Position.AsVector2())
            );
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    [InlineData(540, 960)]
    public void The_marker_keeps_clear_of_cards_buttons_and_counts_on_every_side(int width, int height)
    {
        SceneOf = _ =>
            Scene(
                $$"""{{Person("Guard", 0, 6)}}, {{Person("Civilian", 8, 50)}}, "Box": { "from": "Obstacles/LootBox", "at": [0, 0, 7] }""",
                "Kinds/Boss"
            );
        Launch(20);
        Screen.SetSize(width, height);
        Play();
        Take("Guard");
        Run(1);
        Clock.Press(Key.D1);
        Run(2);
        // Collects the screen rectangles of cards, plates and panels once, leaving out those whose
        // canvas is off screen.
        var covers = Scenes
            .FindComponents<Component>()
            .FindAll(part => part is CardFace or Plate or Panel && part.GetComponentInParent<Canvas>()!.IsOnScreen)
            .ConvertAll(part => ScreenRect(part.Transform));
        // Guards the test itself: with an empty list the overlap check below would pass without
        // proving anything.
        Assert.InRange(covers.Count, 10, 30);

        var shown = 0;
        for (var angle = 0; angle < 360; angle += 4)
        {
            // Circles the enemy around the mind at distance 12 in steps of 4 degrees, which gives
            // 90 directions. It is placed relative to the mind's current position, so movement of
            // either does not add up.
            Find("Civilian").MovementTransform.Position =
                Position(Mind) + Vector3.Transform(Vector3.UnitZ * 12, MathUtil.Euler(0, angle, 0));
            Clock.Frames(2, Frame);
            if (Marker is not { } marker)
                continue;
            shown++;
            // Shrinking by one pixel forgives rounding and mere contact with a cover.
            var rect = ScreenRect(marker.Transform).Inset(1);
            Assert.DoesNotContain(covers, cover => Overlap(cover, rect));
            // The maximum equals the screen size only if the far corner exceeds it on neither
            // axis; the next line does the same for the near corner and zero.
            Assert.Equal(Screen.Size, Vector2.Max(Screen.Size, rect.Min + rect.Size));
            Assert.Equal(Vector2.Zero, Vector2.Min(Vector2.Zero, rect.Min));
        }
        // The marker is hidden in directions where the enemy is in view. At least 20 of the 90
        // must show it, or the loop would have checked too little.
        Assert.InRange(shown, 20, 90);
    }

    [Fact]
    public void Without_a_target_the_marker_stays_hidden_even_if_something_covers_the_center_of_the_screen()
    {
        const string cover = """
            "Cover": { "components": { "Canvas": {} }, "children": {
                "Center": { "rect": { "anchor": [0.5, 0.5], "size": [200, 200] }, "components": { "HudCover": {} } }
            } }
            """;
        SceneOf = _ => Scene($"{Person("Civilian", 0, 50)}, {cover}");
        Launch();
        Play();
        // At 50 the enemy is too far to be a target, at 13 it is one. Alternating them catches a
        // marker that keeps its old place or appears at the center while switching.
        foreach (var (x, side) in new (float, int?)[] { (50, null), (13, 1), (50, null), (-13, -1) })
        {
            Find("Civilian").MovementTransform.Position = new Vector3(x, 0, 0);
            for (var frame = 0; frame < 5; frame++)
            {
                Runtime.Frame(Frame);
                // A side of 0 would be a marker exactly at the center of the screen. A hidden one
                // gives null and passes.
                Assert.NotEqual(0, MarkerSide);
            }
            Assert.Equal(side, MarkerSide);
        }
    }

    [Fact]
    public void On_a_boss_level_the_marker_leads_the_bare_mind_to_a_host_until_it_can_take_the_boss()
    {
        SceneOf = _ => Scene($"{Person("Boss", 17, 0)}, {Person("Guard", -18, 0)}", "Kinds/Boss");
        Launch();
        Play();
        Run(0.1f);
        // The boss is slightly nearer, 17 against 18, so the left side shows that the marker chose
        // the host and not the nearest enemy.
        Assert.Equal(-1, MarkerSide);
        Health(Find("Boss")).SetCurrentMinimum();
        RunUntil(() => MarkerSide == 1, 3);
    }

    [Fact]
    public void On_a_boss_level_the_marker_leads_a_host_to_the_beaten_boss_and_not_to_a_nearer_enemy()
    {
        SceneOf = _ =>
            Scene($"{Person("Boss", 17, 0)}, {Person("Civilian", -6, -10)}, {Person("Guard", 0, 5)}", "Kinds/Boss");
        Launch();
        Play();
        Take("Guard").MovementTransform.Position = Vector3.Zero;
        Run(1);
        Clock.Press(Key.D1);
        Run(1);
        // The civilian is about 11.7 away and the boss 17, so the marker first points left to the
        // nearer one. Only the boss's minimum health may turn it to the right.
        RunUntil(() => SideOfMarker() == -1);
        Health(Find("Boss")).SetCurrentMinimum();
        RunUntil(() => SideOfMarker() == 1, 1);

        // Both have moved since.
        static int? SideOfMarker()
        {
            // Each poll also places both people again relative to the mind and runs two frames, so
            // the condition passed to RunUntil advances the game itself.
            Find("Civilian").MovementTransform.Position = Position(Mind) + new Vector3(-6, 0, -10);
            Find("Boss").MovementTransform.Position = Position(Mind) + new Vector3(17, 0, 0);
            Clock.Frames(2, Frame);
            return MarkerSide;
        }
    }

    [Fact]
    public void The_marker_neither_flickers_at_the_edge_nor_jumps_between_equally_near_enemies()
    {
        SceneOf = _ => Scene($"{Person("Civilian", 5, 0)}, {Person("Guard", -30, 0)}");
        Launch();
        Play();
        // Searches for the distance at which the marker first appears, since that depends on the
        // view. The loop adds its step once more before it ends, leaving edge 0.1 beyond the last
        // position tried.
        var edge = 5f;
        for (; MarkerSide is null; edge += 0.1f)
            Place("Civilian", edge);
        for (var shake = 0; shake < 6; shake++)
        {
            // Swings between edge and 0.3 less, which is 0.2 inside the position that first showed
            // the marker. It must stay visible there, so hiding needs a greater step back than
            // showing did.
            Place("Civilian", edge - 0.3f * (shake % 2));
            Assert.Equal(1, MarkerSide);
        }

        // The guard is now nearer by only 0.2, which must not change the target. Once the civilian
        // is at edge + 2 the lead is 1.8, and the marker has to switch to the left.
        Place("Guard", -edge - 0.2f);
        Place("Civilian", edge + 0.4f);
        Assert.Equal(1, MarkerSide);
        Place("Civilian", edge + 2);
        Assert.Equal(-1, MarkerSide);

        static void Place(string name, float x)
        {
            Find(name).MovementTransform.Position = new Vector3(x, 0, 0);
            Clock.Frames(2, Frame);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Health_stays_on_screen_and_the_frame_rate_shows_only_to_testers(bool isTester)
    {
        Launch();
        GameRun.Variable<boolCVK, bool>("Settings/IsTester", "Settings/Blackboard").Value = isTester;
        Play();
        // A full minute is long enough to expose a health bar that fades out when health does not
        // change.
        Run(60);
        Assert.Equal(isTester, Scenes.FindComponents<Text>().Exists(text => text.Name == "Rate"));
        Assert.Equal(1, Scenes.FindComponents<Image>().Find(image => image.Name == "Left")!.Color.A);
    }

    [Fact]
    public void The_hand_points_at_the_boss_from_inside_a_host_and_at_the_last_living_enemy_from_outside()
    {
        SceneOf = _ =>
            Scene(
                $$"""
                {{Person("Boss", 0, 50)}}, {{Person("Guard", 15, 30)}}, {{Person("Sniper", -15, 30)}},
                "Hand": { "from": "UI/Hud/TutorialHand" }
                """,
                "Kinds/Boss"
            );
        Launch();
        Play();
        var hand = Scenes.FindComponent<WorldUICameraRotator>()!.Transform;
        Take("Sniper");
        Run(0.1f);
        // The hand hovers 3.5 above a boss but 2.5 above an ordinary enemy, so the height also
        // tells which one it chose.
        Assert.Equal(0, Vector3.Distance(Position(Find("Boss")) + 3.5f * Vector3.UnitY, hand.Position), 0.2f);
        // The sniper dies as the host, which leaves the guard as the only living ordinary enemy.
        Raise("Levels/Signals/KillHost");
        RunUntil(() => Vector3.Distance(Position(Find("Guard")) + 2.5f * Vector3.UnitY, hand.Position) < 0.2f, 3);
    }

    [Fact]
    public void The_hand_leads_the_bare_mind_to_the_spare_host_and_then_to_the_beaten_boss()
    {
        SceneOf = _ =>
            Scene(
                $$"""
                {{Person("Boss", 0, 50)}}, {{Person("Guard", 0, 20)}},
                "Spawner": { "from": "Enemies/BossSpawner", "components": { "BossLevelEnemySpawner": { "EnemyAgent": "Enemies/Spare" } } },
                "Hand": { "from": "UI/Hud/TutorialHand" }
                """,
                "Kinds/Boss"
            );
        Launch();
        Play();
        var hand = Scenes.FindComponent<WorldUICameraRotator>()!.Transform;
        Take("Guard");
        Run(1);
        Clock.Press(Key.D1);
        Raise("Levels/Signals/KillHost");
        // Killing the guard uses up the only host in the scene, so the group reaches one member
        // only when the spawner has delivered its spare.
        RunUntil(() => RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList.Count == 1);
        Run(0.1f);
        var spare = RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList[0];
        Assert.Equal(0, Vector3.Distance(Position(spare) + 2.5f * Vector3.UnitY, hand.Position), 0.2f);

        Health(Find("Boss")).SetCurrentMinimum();
        RunUntil(() => Vector3.Distance(Position(Find("Boss")) + 3.5f * Vector3.UnitY, hand.Position) < 0.2f, 3);
    }

    [Fact]
    public void A_value_text_follows_a_variable_that_has_no_other_listener()
    {
        SceneOf = _ =>
            Scene(
                """
                "Value": { "components": { "Text": {}, "OrdynText": {}, "GameModeBlackboardValueText": {
                    "_prefix": "Day ", "_blackboardKey": "Progress/Blackboard", "_variableKey": "Progress/DaysSinceFirstLaunch"
                } } }
                """
            );
        Launch();
        Play();
        // The test attaches nothing to the variable and runs no frame before reading, so the text
        // must have subscribed by itself.
        GameRun.Variable<intCVK, int>("Progress/DaysSinceFirstLaunch", "Progress/Blackboard").Value = 3;
        Assert.Equal("Day 3", Scenes.FindComponent<GameModeBlackboardValueText>()!.GetComponent<Text>()!.Value);
    }

    [Theory]
    [InlineData("OnPointerDown")]
    [InlineData("OnClick")]
    public void A_window_switch_also_responds_to_a_key_and_closing_unpauses_the_game(string clickType)
    {
        var window = InlineTemplate.Spawn(
            $$"""
            "components": { "Canvas": {}, "Image": {}, "Button": { "_isMain": true }, "UIWindowController": { "clickType": "{{clickType}}", "CloseWindows": ["."] } }
            """
        );
        // Starts paused, so the expected scale of 1 can only come from closing the window. The key
        // must work while time stands still.
        Time.Scale = 0;
        Clock.Press(Key.Enter);
        Assert.Equal((false, 1), (window.ActiveSelf, Time.Scale));
    }

    [Fact]
    public void A_running_frame_with_the_whole_HUD_allocates_nothing()
    {
        Launch();
        Play();
        // Lets start-up work finish first, so that only the steady state is measured. The static
        // lambda captures nothing and so adds no closure.
        Run(4);
        Assert.Equal(0, Memory.AllocatedBy(30, static () => Runtime.Frame(Frame)));
    }

    /// <summary>
    /// Takes the center through the transform but the size from the rectangle times the canvas
    /// scale, so rotation and the object's own scale do not count. The cast requires a
    /// RectTransform.
    /// </summary>
    private static Rect ScreenRect(Transform transform)
    {
        var rect = (RectTransform)transform;
        var center = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        return Rect.Around(center.AsVector2(), rect.Size * Canvas.Scale);
    }

    /// <summary>
    /// Strict comparisons let rectangles touch: spans 0 to 10 and 10 to 20 do not overlap.
    /// </summary>
    private static bool Overlap(Rect one, Rect other) =>
        one.X < other.XMax && other.X < one.XMax && one.Y < other.YMax && other.Y < one.YMax;
}
