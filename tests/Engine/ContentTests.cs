/*
 * Checks how JSON content becomes live objects: template inheritance, the text format of each kind
 * of field, error reports, scene loading, canvas rects and LoadAll. Each test but the last
 * registers its own texts, loads or instantiates them, and compares the result. The Probe types at
 * the end are the targets of that content, so their field names and the JSON keys have to change
 * together. The last test instead runs the check over all content, before and after a reset.
 */
namespace Tests;

public sealed class ContentTests : EngineTest
{
    [Fact]
    public void Derived_template_overrides_only_what_it_specifies()
    {
        // "./Body/Hand" starts at the object that holds the component, "/Body" at the root of the
        // template. The // line also shows that comments are allowed in content.
        Resources.AddText(
            "Test/Guard",
            """
            // A guard with a weapon.
            { "template": {
                "tag": "Enemy", "layer": "Obstacle",
                "components": {
                    "Probe": { "Numbers": [1, 2, 3], "Text": "guard", "Near": "./Body/Hand", "Far": "/Body" },
                    "Probe@second": { "Text": "second" }
                },
                "children": {
                    "Body": { "at": [0, 1, 0], "children": { "Hand": { "turn": [0, 90, 0] }, "Hat": {} } },
                    "Weapon": { "components": { "Probe": {} } }
                }
            } }
            """
        );
        // Null removes something inherited, here the second Probe and the Hat. A key such as
        // "Body/Hand" reaches a deeper object without repeating its parents, and an unknown name
        // such as "Medal" adds a child.
        Resources.AddText(
            "Test/Captain",
            """
            { "template": {
                "from": "Test/Guard",
                "components": { "Probe": { "Numbers": [9] }, "Probe@second": null },
                "children": {
                    "Body/Hand": { "scale": 2, "components": { "Probe": { "Near": ".", "Far": "/" } } },
                    "Body/Hat": null,
                    "Medal": { "active": false }
                }
            } }
            """
        );
        var captain = Instantiate(Resources.Load<SceneObject>("Test/Captain")!);
        var guard = Resources.Load<SceneObject>("Test/Guard")!;
        Assert.Empty(Resources.Errors);

        // Only one Probe is left, because the derived template removed "Probe@second".
        var probe = Assert.Single(captain.GetComponents<Probe>());
        var hand = captain.Transform.Find("Body/Hand")!;
        Assert.Equal(
            ("Captain(Clone)", "Enemy", "Obstacle"),
            (captain.Name, captain.Tag, Layers.NameOf(captain.Layer))
        );
        // A list is replaced as a whole, not merged with [1, 2, 3]; the Text that was not
        // mentioned is inherited.
        Assert.Equal([9], probe.Numbers);
        Assert.Equal("guard", probe.Text);
        // Inherited paths must lead to the instance's own objects and not to those of the Guard or
        // Captain template.
        Assert.Same(hand, probe.Near);
        Assert.Same(hand.Parent!.SceneObject, probe.Far);
        Assert.Same(hand, hand.GetComponent<Probe>()!.Near);
        // "/" is the root even when written on a nested object, so it gives the captain and not
        // the Body.
        Assert.Same(captain, hand.GetComponent<Probe>()!.Far);
        Assert.Equal(new Vector3(2), hand.LocalScale);
        // Inherited children keep their order and new ones follow.
        Assert.Equal(["Body", "Weapon", "Medal"], captain.Transform.Children.Select(child => child.Name));
        Assert.Null(captain.Transform.Find("Body/Hat"));
        Assert.False(captain.Transform.Find("Medal")!.SceneObject.ActiveSelf);
        // Deriving and instantiating must leave the base as it was, with its full list and its
        // Hat.
        Assert.Equal([1, 2, 3], guard.GetComponent<Probe>()!.Numbers);
        Assert.NotNull(guard.Transform.Find("Body/Hat"));
        Assert.True(guard.IsTemplate && guard.Transform.Find("Body/Hat")!.SceneObject.IsTemplate);
        Assert.False(captain.IsTemplate || hand.SceneObject.IsTemplate);
    }

    [Fact]
    public void Every_field_type_is_read_from_its_text_format()
    {
        // An asset can be just its type name, or an object with "type" and fields. Board refers to
        // Speed in the same file by its full path.
        Resources.AddText(
            "Test/Keys",
            """{ "assets": { "Speed": "ProbeKey", "Board": { "type": "ProbeKey", "Id": "board", "Other": "Test/Keys/Speed" } } }"""
        );
        Resources.AddText(
            "Test/All",
            """
            { "template": { "components": { "Probe": {
                "Text": "t", "Day": "Friday", "Flags": "A, C", "Color": "#FF8000", "Place": [1, 2, 3], "Turn": [0, 90, 0],
                "Curve": [[0, 1], [2, 5, 0, 0]], "Mask": "Default",
                "Key": "Test/Keys/Speed", "Maybe": 4,
                "Plain": { "type": "ProbeCircle", "Radius": 2 }, "Bare": "ProbeCircle",
                "Behind": ":ProbeOther", "Shared": "Test/Keys/Board",
                "Map": { "a": [1, 2], "b": [] }, "Holders": [{ "type": "ProbeHolder<ProbeKey, float>", "Value": 0.5 }],
                "Local": "Test/Keys/Speed", "Global": "Test/Keys/Speed@Test/Keys/Board",
                "Direct": { "default": 4, "options": "Direct, CanBeNull" },
                "Full": { "key": "Test/Keys/Speed", "blackboard": "Test/Keys/Board", "options": "Direct" },
                "Event": [{ "on": ".", "call": "Say", "with": 2 }, { "on": "./Door", "call": "SetActive", "with": false }]
            }, "ProbeOther": {} }, "children": { "Door": {} } } }
            """
        );
        var probe = Instantiate(Resources.Load<Probe>("Test/All")!);
        Assert.Empty(Resources.Errors);

        var (speed, board) = (
            Resources.Load<ProbeKey>("Test/Keys/Speed")!,
            Resources.Load<ProbeKey>("Test/Keys/Board")!
        );
        // Several fields refer to Speed, yet Loads is 1: it was loaded once and is shared.
        Assert.Equal(("Speed", "Test/Keys/Speed", 1), (speed.Name, speed.Path, speed.Loads));
        Assert.Equal((DayOfWeek.Friday, ProbeFlags.A | ProbeFlags.C), (probe.Day, probe.Flags));
        // The hex digits 80 are 128, hence 128/255 for green.
        Assert.Equal(new Color(1, 128 / 255f, 0), probe.Color);
        Assert.Equal(new Vector3(1, 2, 3), probe.Place);
        Assert.True(MathUtil.Near(MathUtil.Euler(new Vector3(0, 90, 0)), probe.Turn));
        // The keys are 1 at time 0 and 5 at time 2, so time 1 gives the middle, 3.
        Assert.Equal(3, probe.Curve.Evaluate(1));
        Assert.Equal((speed, 4f), (probe.Key, probe.Maybe));
        Assert.Equal(2, Assert.IsType<ProbeCircle>(probe.Plain).Radius);
        Assert.IsType<ProbeCircle>(probe.Bare);
        Assert.IsType<ProbeOther>(probe.Behind);
        Assert.Same(board, probe.Shared);
        Assert.Same(speed, board.Other);
        Assert.Equal([1, 2], probe.Map["a"]);
        Assert.Equal(0.5f, Assert.IsType<ProbeHolder<ProbeKey, float>>(probe.Holders[0]).Value);
        // A bare path sets only the key. Adding "@" and a second path also sets the board and
        // turns on the Global option.
        Assert.Equal((speed, null, ProbeOptions.None), (probe.Local.Key, probe.Local.Board, probe.Local.Options));
        Assert.Equal((speed, board, ProbeOptions.Global), (probe.Global.Key, probe.Global.Board, probe.Global.Options));
        Assert.Equal((4, ProbeOptions.Direct | ProbeOptions.CanBeNull), (probe.Direct.Default, probe.Direct.Options));
        // The text asks only for Direct, but naming a blackboard adds Global: 4 + 8 = 12.
        Assert.Equal(
            (speed, board, ProbeOptions.Global | ProbeOptions.Direct),
            (probe.Full.Key, probe.Full.Board, probe.Full.Options)
        );
        // One Invoke makes both listed calls: Say with 2 on the probe, and SetActive with false on
        // the Door.
        probe.Event.Invoke();
        Assert.Equal(2, probe.Said);
        Assert.False(probe.Transform.Find("Door")!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Errors_are_reported_with_file_line_and_field_and_the_rest_still_loads()
    {
        // The line breaks matter, as the expected messages count lines from the opening brace.
        // Good values such as "Text" sit next to bad ones to show that loading goes on.
        Resources.AddText(
            "Test/Wrong",
            """
            { "template": {
                "components": {
                    "Probe": {
                        "Numbers": [1, "two", 3],
                        "Nothing": 1,
                        "Key": "Test/Missing",
                        "Near": "./Away",
                        "Shared": "Test/Unmade/A", "Behind": "Test/Unmade/A",
                        "Text": "kept"
                    },
                    "NoSuchType": {},
                    "ProbeRefuser": {}
                },
                "children": { "A/B": null, "C": { "from": "Test/Missing" }, "D": { "color": 1, "layer": 32 } },
                "at": [1, 2]
            } }
            """
        );
        Resources.AddText("Test/Unmade", """{ "assets": { "A": "NoSuchType" } }""");
        // The text stops in the middle of its second line, and the error has to name that line.
        Resources.AddText("Test/Broken", "{ \"assets\": {\n \"A\": ");
        Resources.AddText("Test/Loop", """{ "template": { "from": "Test/Loop" } }""");
        var probe = Resources.Load<Probe>("Test/Wrong")!;
        Assert.Null(Resources.Load<SceneObject>("Test/Loop"));
        // A bad list entry is dropped and its neighbours move up, so "two" leaves no gap.
        Assert.Equal([1, 3], probe.Numbers);
        Assert.Equal("kept", probe.Text);
        // C is left out because its base is missing. D has a wrong key and a wrong layer but is
        // still created.
        Assert.Equal(["D"], probe.Transform.Children.Select(child => child.Name));
        string[] expected =
        [
            "Test/Wrong.json:4: Numbers: ",
            "Test/Wrong.json:5: Nothing: ",
            "Test/Wrong.json:6: Key: ",
            "Test/Wrong.json:7: Near: ",
            "Test/Wrong.json:8: Shared: ",
            "Test/Wrong.json:8: Behind: ",
            "Test/Unmade.json:1: A: ",
            "Test/Wrong.json:11: NoSuchType: ",
            "Test/Wrong.json:12: ProbeRefuser: refused",
            "Test/Wrong.json:14: A/B: ",
            "Test/Wrong.json:14: from: ",
            "Test/Wrong.json:14: color: ",
            "Test/Wrong.json:14: layer: ",
            "Test/Wrong.json:15: at: ",
            "Test/Broken.json:2: ",
            "Test/Loop.json:1: from: ",
        ];
        // No expected start is the beginning of another, so together with the count this means one
        // message for each entry and none besides. Test/Unmade/A is used by two fields but its own
        // error appears once.
        Assert.All(expected, start => Assert.Contains(Resources.Errors, error => error.StartsWith(start)));
        Assert.Equal(expected.Length, Resources.Errors.Count);
        ExpectError("Test/");
    }

    [Fact]
    public void Scene_loads_fresh_each_time_and_resolves_mutual_template_references()
    {
        // The two templates reference each other, and the scene inherits from both.
        Resources.AddText(
            "Test/One",
            """{ "template": { "components": { "Probe": { "Text": "one", "Far": "Test/Two" } } } }"""
        );
        Resources.AddText(
            "Test/Two",
            """{ "template": { "from": "Test/One", "components": { "Probe": { "Far": "Test/One" } } } }"""
        );
        Resources.AddText(
            "Test/Level",
            """
            { "scene": {
                "First": { "from": "Test/One" },
                "Second": { "from": "Test/Two", "components": { "Probe": { "Near": "/First" } } }
            } }
            """
        );
        // The second round shows that the scene is built anew: the Text changed at the end of the
        // first must be "one" again.
        for (var round = 0; round < 2; round++)
        {
            var load = Scenes.Load("Test/Level");
            // The load is finished within this frame, so its state and the active scene are
            // checked only afterwards.
            Runtime.Frame(0.02f);
            Assert.True(load is { Done: true, Failed: false });
            Assert.Empty(Log.Errors);
            Assert.Equal(["First", "Second"], Scenes.Active.Roots.Select(root => root.Name));
            var second = Scenes.Active.Roots[1].GetComponent<Probe>()!;
            Assert.Equal(("one", 1), (second.Text, second.Steps));
            Assert.Same(Scenes.Active.Roots[0].Transform, second.Near);
            // Far names a template, so it holds the shared template itself and not the object made
            // from it in this scene.
            Assert.Same(Resources.Load<SceneObject>("Test/One"), second.Far);
            second.Text = "changed";
        }
    }

    /// <summary>
    /// Test/Loose says nothing about rects. Its objects must still get them, whether a canvas
    /// template includes it or code instantiates it below a canvas.
    /// </summary>
    [Fact]
    public void Template_gets_rect_transforms_when_placed_on_a_canvas()
    {
        Resources.AddText("Test/Loose", """{ "template": { "children": { "Inner": {} } } }""");
        Resources.AddText(
            "Test/Sheet",
            """
            { "template": { "components": { "Canvas": {} }, "children": {
                "Part": { "from": "Test/Loose", "children": { "Inner": { "rect": { "size": [30, 40] } } } }
            } } }
            """
        );
        var canvas = Instantiate(Resources.Load<SceneObject>("Test/Sheet")!).Transform;
        var later = Instantiate(Resources.Load<SceneObject>("Test/Loose")!, canvas);
        Runtime.Frame(0.016f);
        Assert.Empty(Resources.Errors);
        foreach (var part in new[] { canvas.GetChild(0), later.Transform })
        {
            // Without a rect of its own, an object on a canvas fills its parent, so both have the
            // size of the canvas.
            Assert.Equal(((RectTransform)canvas).Rect.Size, ((RectTransform)part).Rect.Size);
            Assert.IsType<RectTransform>(part.GetChild(0));
        }
    }

    [Fact]
    public void Objects_under_a_canvas_get_a_rect_that_survives_copying()
    {
        Resources.AddText(
            "Test/Screen",
            """
            { "template": { "components": { "Canvas": {} }, "children": {
                "Whole": {},
                "Corner": { "rect": { "anchor": [1, 0], "at": [-10, 20], "size": [30, 40] } }
            } } }
            """
        );
        var screen = Instantiate(Resources.Load<SceneObject>("Test/Screen")!);
        Assert.Empty(Resources.Errors);
        var (whole, corner) = (
            (RectTransform)screen.Transform.GetChild(0),
            (RectTransform)screen.Transform.GetChild(1)
        );
        // An empty object is anchored from (0, 0) to (1, 1) and so stretches over its parent. A
        // single "anchor" sets both ends to the same point, here (1, 0).
        Assert.Equal((Vector2.Zero, Vector2.One), (whole.AnchorMin, whole.AnchorMax));
        Assert.Equal((Vector2.UnitX, Vector2.UnitX), (corner.AnchorMin, corner.AnchorMax));
        Assert.Equal((new Vector2(-10, 20), new Vector2(30, 40)), (corner.AnchoredPosition, corner.Size));
    }

    [Fact]
    public void LoadAll_returns_the_assets_of_a_type_below_a_folder_in_order_until_a_reset()
    {
        // B is added before A to show that the result is sorted by path. Test/Settled begins with
        // the same letters but is not in the folder, and "One" has another type.
        Resources.AddText("Test/Set/B", """{ "asset": { "type": "ProbeKey" } }""");
        Resources.AddText("Test/Set/A", """{ "assets": { "Two": "ProbeKey", "One": "AnimationClip" } }""");
        Resources.AddText("Test/Settled", """{ "asset": "ProbeKey" }""");
        var found = Resources.LoadAll<ProbeKey>("Test/Set");
        Assert.Equal(["Test/Set/A/Two", "Test/Set/B"], found.Select(key => key.Path));
        Assert.Same(found[1], Resources.Load<ProbeKey>("Test/Set/B"));
        // Asking for an existing asset as the wrong type gives null.
        Assert.Null(Resources.Load<AnimationClip>("Test/Set/B"));
        Runtime.Reset();
        // A reset also forgets the texts added by AddText.
        Assert.Null(Resources.Load<ProbeKey>("Test/Set/B"));
    }

    /// <summary>
    /// Check without a folder covers everything. The second run shows that a reset leaves the
    /// content loadable.
    /// </summary>
    [Fact]
    public void All_content_loads_without_errors_before_and_after_a_reset()
    {
        Assert.Empty(Resources.Check());
        Runtime.Reset();
        Assert.Empty(Resources.Check());
    }
}

/// <summary>
/// The values are separate bits, so "A, C" in content reads as 1 + 4 = 5.
/// </summary>
[Flags]
public enum ProbeFlags
{
    A = 1,
    B = 2,
    C = 4,
}

[Flags]
public enum ProbeOptions
{
    None = 0,
    Global = 4,
    Direct = 8,
    CanBeNull = 256,
}

/// <summary>
/// Has no members; it lets one field type accept a plain class, a generic one or a component.
/// </summary>
public interface IProbeShape;

public sealed class ProbeCircle : IProbeShape
{
    [Serialized]
    public float Radius;
}

/// <summary>
/// Content names it with its type arguments, as in "ProbeHolder&lt;ProbeKey, float&gt;", so the
/// loader has to build the closed type.
/// </summary>
public sealed class ProbeHolder<TKey, T> : IProbeShape
{
    [Serialized]
    public TKey? Key;

    [Serialized]
    public T? Value;
}

public sealed class ProbeKey : DataAsset
{
    [Serialized]
    public string Id = "";

    [Serialized]
    public ProbeKey? Other;

    public int Loads { get; private set; }

    /// <summary>
    /// Counts the loads, so that a test can tell a shared asset from one loaded again.
    /// </summary>
    protected override void WhenLoaded() => Loads++;
}

/// <summary>
/// Can be written as a short path text or as an object; the Word attributes give the keys used in
/// the object form, such as "blackboard" for Board.
/// </summary>
public sealed class ProbeField
{
    [Serialized, Word("key")]
    public ProbeKey? Key;

    [Serialized, Word("options")]
    public ProbeOptions Options;

    [Serialized, Word("default")]
    public int Default;

    [Serialized, Word("blackboard")]
    public ProbeKey? Board;
}

public sealed class ProbeRefuser : Component
{
    /// <summary>
    /// Throws while the loader creates the component, which must become a reported error and not
    /// stop the rest of the template.
    /// </summary>
    public ProbeRefuser() => throw new InvalidOperationException("refused");
}

public sealed class ProbeOther : Component, IProbeShape;

/// <summary>
/// Has one field for each kind of value or notation under test. Loading accepts a Probe with
/// nothing set, as on the Weapon of Test/Guard.
/// </summary>
public sealed class Probe : Component, IAuthoringStep
{
    [Serialized]
    public string Text;

    [Serialized]
    public List<int> Numbers;

    [Serialized]
    public Transform? Near;

    [Serialized]
    public SceneObject? Far;

    [Serialized]
    public DayOfWeek Day;

    [Serialized]
    public ProbeFlags Flags;

    [Serialized]
    public Color Color;

    [Serialized]
    public Vector3 Place;

    [Serialized]
    public Quaternion Turn;

    [Serialized]
    public AnimationCurve Curve;

    [Serialized]
    public LayerMask Mask;

    [Serialized]
    public ProbeKey? Key;

    [Serialized]
    public float? Maybe;

    [Serialized]
    public IProbeShape? Plain;

    [Serialized]
    public IProbeShape? Bare;

    [Serialized]
    public IProbeShape? Behind;

    [Serialized]
    public DataAsset? Shared;

    [Serialized]
    public Dictionary<string, List<int>> Map;

    [Serialized]
    public List<IProbeShape> Holders;

    [Serialized]
    public ProbeField Local;

    [Serialized]
    public ProbeField Global;

    [Serialized]
    public ProbeField Direct;

    [Serialized]
    public ProbeField Full;

    [Serialized]
    public EngineEvent Event;

    /// <summary>
    /// Set by Author and not by the content. The scene test expects 1, which shows that the
    /// authoring step ran and that its result reached the scene's object.
    /// </summary>
    [Serialized]
    public int Steps;

    public int Said { get; private set; }

    public void Say(int value) => Said = value;

    public void Author() => Steps = 1;
}
