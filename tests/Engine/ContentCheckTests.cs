/*
 * Checks that mistakes in JSON content are reported with file, line and cause, and that they
 * neither crash nor hang the engine. Most cases register text under a path with Resources.AddText,
 * run Resources.Check on the "Test" folder and compare the messages, which ExpectError or
 * ExpectedErrors then also looks up. Others load or parse broken content directly, or run it in
 * play. The nested probe components exist so that the content in these tests can name them by
 * type.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Tests;

public sealed class ContentCheckTests : EngineTest
{
    /// <summary>
    /// An object whose ProbeNeedy leaves _required unset. The first rows place it in a scene, in a
    /// lone template and in a base template, since the place decides whether the gap is an error.
    /// </summary>
    private const string Needy = """{ "components": { "ProbeNeedy": {} } }""";

    [Theory]
    [InlineData(
        $$"""{ "scene": { "A": {{Needy}} } }""",
        "Test/File.json:1: A:ProbeNeedy: _required is required but not set"
    )]
    [InlineData($$"""{ "template": {{Needy}} }""", "_required is required")]
    [InlineData(
        $$"""{ "templates": { "Base": {{Needy}}, "Whole": { "from": "Test/File/Base", "components": { "ProbeNeedy": { "_required": "." } } } } }""",
        null
    )]
    [InlineData(
        $$"""{ "templates": { "Base": {{Needy}}, "Whole": { "from": "Test/File/Base", "components": { "ProbeNeedy": { "_required": "Test/File/Base" } } } } }""",
        "Base:ProbeNeedy: _required is required"
    )]
    [InlineData("""{ "scene": { "A": { "at": ["NaN", 0, 0] } } }""", "NaN is not a finite number")]
    [InlineData("""{ "scene": { "A": { "at": [1e39, 0, 0] } } }""", "1e39 is not a finite number")]
    [InlineData("""{ "scene": { "A": { "tag": "\uD800" } } }""", "Test/File.json:1: is no")]
    [InlineData(
        """{ "asset": { "type": "LevelListConfig", "_levelScenes": ["Levels/Nope"] } }""",
        "there is no scene Levels/Nope"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "IntroSceneBehaviour": { "_mainSceneName": "Nope", "_director": "." }, "Director": {} } } } }""",
        "there is no scene Nope"
    )]
    [InlineData(
        """{ "asset": { "type": "SceneDependencyList", "_sceneDependencies": [{ "SceneName": "Nope" }] } }""",
        "there is no scene Nope"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeTwin": {} } } } }""",
        "ambiguous: write Tests.ContentCheckTests.Left.ProbeTwin or Tests.ContentCheckTests.Right.ProbeTwin"
    )]
    [InlineData("""{ "scene": { "A": { "components": { "Left.ProbeTwin": {} } } } }""", null)]
    [InlineData(
        """{ "scene": { "A": { "components": { "RedirectedState": { "_monoState": "." } } } } }""",
        "Test/File.json:1: A:RedirectedState: contains itself through _monoState"
    )]
    [InlineData(
        """{ "assets": { "Pool": { "type": "IScriptableObjectPoolCVK" }, "A": { "type": "MultiActorState", "_soPoolCVK": "Test/File/Pool", "_actorStates": ["Test/File/A"] } } }""",
        "Test/File.json:1: A: contains itself"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeCaller": { "_none": [{ "on": ".", "call": "SetActve", "with": true }] } } } } }""",
        "Test/File.json:1: call: A (SceneObject) has no operation SetActve that takes True"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeCaller": { "_text": [{ "on": ".", "call": "SetActive" }] } } } } }""",
        "Test/File.json:1: call: A (SceneObject) has no operation SetActive that takes String"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeCaller": { "_text": [{ "on": ".", "call": "Name" }] } } } } }""",
        null
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeCaller": { "_none": [{ "call": "Destroy" }] } } } } }""",
        "Test/File.json:1: call: Destroy has no target: \"on\" is not set"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "AudioSource": {}, "Director": {}, "ProbeCaller": { "_none": [{ "on": ".", "call": "Play" }] } } } } }""",
        "Test/File.json:1: call: Play of A (SceneObject) is ambiguous: add :AudioSource or :Director to \"on\""
    )]
    [InlineData(
        """
            { "templates": {
                "Base": { "children": { "Old": {} }, "components": { "ProbeCaller": { "_none": [{ "on": "./Old", "call": "Destroy" }] } } },
                "Changed": { "from": "Test/File/Base", "children": { "Old": null } }
            } }
            """,
        null
    )]
    [InlineData(
        """{ "assets": { "A": { "type": "BlackboardKey", "_savedAfter": ["Test/File/B"] }, "B": { "type": "BlackboardKey", "_savedAfter": ["Test/File/B"] } } }""",
        "Test/File.json:1: _savedAfter: B is saved after itself"
    )]
    [InlineData(
        """{ "template": { "from": "People/Guard", "components": { "AgentManifest": { "_skillAbilityData": { "_currentSkillIndex": 0, "_abilities": [{ "AbilityDamage": -3, "BodyType": "Characters/Slots/BaseBody" }] } } } } }""",
        "Test/File.json:1: AbilityDamage: must not be negative"
    )]
    [InlineData(
        """{ "asset": { "type": "ItemBlackboard", "_integers": { "Store/FromLevel": 1 }, "_floats": { "Store/Cost": -3 } } }""",
        "Test/File.json:1: Store/Cost: must not be negative"
    )]
    [InlineData(
        """{ "asset": { "type": "AbilityCard", "Icon": "UI/Abilities/Arrow", "Price": -5, "_keywords": [{ "Key": "Inventory/Name", "StringValue": "Arrow" }, { "Key": "Cards/Id", "StringValue": "5" }] } }""",
        "Test/File.json:1: Price: must not be negative"
    )]
    [InlineData(
        """{ "asset": { "type": "AbilityCard", "Icon": "UI/Abilities/Arrow", "_keywords": [{ "Key": "Inventory/Name", "StringValue": "Arrow" }, { "Key": "Cards/Id", "StringValue": "five" }] } }""",
        "Test/File.json:1: StringValue: the card's id \"five\" is not a number"
    )]
    [InlineData("""{ "scene": { "A": { "layer": "Playr" } } }""", "Test/File.json:1: layer: there is no layer Playr")]
    [InlineData("""{ "scene": { "A": { "tag": "Playr" } } }""", "Test/File.json:1: tag: there is no tag Playr")]
    [InlineData(
        """{ "scene": { "A": { "components": { "MovementMeasureState": { "_groundLayers": "Default, Playr" } } } } }""",
        "_groundLayers: there is no layer Playr"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "MainTriggerDetector": { "_allowedColliderTags": ["Player", "Playr"] } } } } }""",
        "Test/File.json:1: _allowedColliderTags: there is no tag Playr"
    )]
    [InlineData(
        """{ "template": { "from": "People/Guard", "components": { "AgentManifest": { "_skillAbilityData": { "_currentSkillIndex": 99 } } } } }""",
        "Test/File.json:1: _currentSkillIndex: there is no ability 99"
    )]
    [InlineData(
        """{ "template": { "from": "People/Guard", "children": { "Host": { "components": { "AgentSkillOrderAbTestAbilitySelectionState": { "_skillIndexOnEnter": 99 } } } } } }""",
        "Test/File.json:1: _skillIndexOnEnter: there is no ability 99"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "VariableBlackboard": { "_dictionary": { "Purchases/Cost": { "type": "BoolVariable" } } } } } } }""",
        "Test/File.json:1: VariableBlackboard: "
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "VariableBlackboard": { "_dictionary": { "Purchases/Cost": null } } } } } }""",
        "Purchases/Cost holds int, not null"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "MainTriggerDetector": { "_allowedColliderTags": [null, "Playr"] } } } } }""",
        "_allowedColliderTags: there is no tag Playr"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "MainBehaviourGroup": { "_actorList": [""] } } } } }""",
        "Test/File.json:1: _actorList: has an empty entry"
    )]
    [InlineData(
        """{ "asset": { "type": "AnimatorController", "_states": { "Shut": { "on": { "Open": "Opn" } } } } }""",
        "Test/File.json:1: Open: there is no state Opn"
    )]
    [InlineData(
        """{ "asset": { "type": "AnimatorController", "_states": { "Hit": { "then": "Idel" }, "Idle": { "on": { "Hit": "Hit" } } } } }""",
        "Test/File.json:1: then: there is no state Idel"
    )]
    [InlineData("""{ "scene": { "A": { "scale": 2147483647 } } }""", "scale: 2147483647 is too large")]
    [InlineData(
        """{ "scene": { "A": { "components": { "TransformVBOList": { "_transforms": [{ "Ky": "Panels/Open" }] } } } } }""",
        "Test/File.json:1: Ky: TransformInfo<TransformCVK, Transform> has no such field"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "Block": { "_size": [1, 1e30, 1] } } } } }""",
        "_size: 1e30 is too large"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeNeedy": { "_required": "./Nope" } } } } }""",
        "Test/File.json:1: _required: there is no object at ./Nope"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "ProbeCaller": { "_none": [{ "on": "." }] } } } } }""",
        "Test/File.json:1: on: A (SceneObject) is called without \"call\""
    )]
    [InlineData("""{ "scene": { "A": { "turn": 90 } } }""", "Test/File.json:1: turn: needs 3 values, not 1")]
    [InlineData(
        """{ "scene": { "A": { "rect": {}, "children": { "B": { "at": [0, 9, 0] } } } } }""",
        "Test/File.json:1: at: has no effect on a canvas"
    )]
    [InlineData(
        """{ "scene": { "A": {} }, "assets": { "Clip": { "type": "AnimationClip", "_curves": { "A:at.w": [[0, 1]] } } } }""",
        "Test/File.json:1: A:at.w: is not an animatable property"
    )]
    [InlineData(
        """{ "scene": { "A": {} }, "assets": { "Clip": { "type": "AnimationClip", "_curves": { "A/B:at.x": [[0, 1]] } } } }""",
        "Test/File.json:1: A/B:at.x: there is no object named B"
    )]
    [InlineData(
        """{ "scene": { "A": {} }, "assets": { "Clip": { "type": "AnimationClip", "_curves": { "A:at.x": [[0, 1], [2, 1], [1, 1]] } } } }""",
        "Test/File.json:1: A:at.x: the key at 1 comes after the one at 2"
    )]
    [InlineData(
        """{ "scene": { "A": { "components": { "OrdynAnimationMomentState": { "_animPlayDataKey": "Abilities/Keys/Action", "_momentSetups": [{ "MomentID": "Hit" }], "_momentWindowSetups": [{ "_startMomentID": "Hit", "_endMomentID": "Hti" }] } } } } }""",
        "Test/File.json:1: _endMomentID: there is no moment Hti"
    )]
    [InlineData(
        """{ "template": { "from": "Cards/Deck", "rect": {}, "components": { "StackLayout": {}, "AspectRatioFitter": {}, "DeckManager": { "_horizontalLayout": ".", "_aspectRatioFitter": ".", "AllSkillsGeneral": [{ "AbilityKey": "Cards/FourthSlot", "SkillDeckObject": "UI/Choice/Card" }] } } } }""",
        "Test/File.json:1: AbilityKey: FourthSlot has no ability"
    )]
    [InlineData(
        """{ "template": { "from": "People/Guard", "components": { "AgentManifest": { "_groundedStyleData": { "_locomotionSetups": [{ "IDIndex": 1 }, { "IDIndex": 1 }] } } } } }""",
        "Test/File.json:1: IDIndex: there are several styles 1"
    )]
    public void Broken_content_is_reported_with_file_and_line(string text, string? expected)
    {
        // The path stands for the file, so messages name it Test/File.json, and an asset A inside
        // it is Test/File/A.
        Resources.AddText("Test/File", text);
        var errors = Resources.Check("Test");
        // Null marks content that is valid, so there is no message to look for.
        if (expected is null)
            return;
        // Single also demands that one mistake gives one message, without follow-up errors from
        // the objects around it.
        Assert.Contains(expected, Assert.Single(errors));
        ExpectError(expected);
    }

    /// <summary>
    /// Both bones lack a Transform, and two scene objects inherit the list, so the same gap is met
    /// several times. All of them come from one line of Test/Base, which must yield one message.
    /// </summary>
    [Fact]
    public void Error_in_an_inherited_list_is_reported_once_where_the_list_is_written()
    {
        Resources.AddText(
            "Test/Base",
            """
            { "template": { "components": { "AimIK": {
                "Bones": [{ "Weight": 1 }, { "Weight": 1 }]
            } } } }
            """
        );
        // B changes another field of AimIK, which must not make the inherited list count as
        // written in this file.
        Resources.AddText(
            "Test/File",
            """{ "scene": { "A": { "from": "Test/Base" }, "B": { "from": "Test/Base", "components": { "AimIK": { "_weight": 0 } } } } }"""
        );

        Assert.StartsWith("Test/Base.json:2:", Assert.Single(Resources.Check("Test")));
        ExpectError("Bones.Transform is required");
    }

    /// <summary>
    /// Three separate mistakes sit in one base template, and two scene objects inherit them.
    /// Reporting them for each object would give six messages or more instead of three.
    /// </summary>
    [Fact]
    public void Error_in_a_base_template_is_reported_once_where_it_is_written()
    {
        Resources.AddText(
            "Test/Base",
            """
            { "template": { "components": {
                "GOMultiState": {},
                "ProbeCaller": { "_none": [
                    { "on": ".", "call": "Destroy" }
                ] },
                "OrdynLivingFSM": {
                    "_dead": "."
                }
            } } }
            """
        );
        Resources.AddText(
            "Test/File",
            """{ "scene": { "A": { "from": "Test/Base" }, "B": { "from": "Test/Base" } } }"""
        );
        Resources.Check("Test");
        // The first 16 characters are exactly "Test/Base.json:" and a one-digit line number, so
        // the text must stay under ten lines. Sorting makes the comparison independent of the
        // order of reporting. The lines are those of GOMultiState, the Destroy call and _dead.
        Assert.Equal(
            ["Test/Base.json:2", "Test/Base.json:4", "Test/Base.json:7"],
            ExpectedErrors().Select(static error => error[..16]).Order()
        );
    }

    [Fact]
    public void Invalid_UTF8_is_reported()
    {
        // The byte 0xFF cannot occur in UTF-8, and a C# string cannot carry it, so the bytes go
        // straight to the parser instead of through AddText.
        ContentFile.Parse("Test/File", [.. "{ \"scene\": { \""u8, 0xFF, .. "\": {} } }"u8]);
        ExpectError("Test/File.json:1");
    }

    /// <summary>
    /// Following 5000 links by recursion could exhaust the stack, which would end the whole test
    /// process. The loader has to give up at its depth limit and return null instead.
    /// </summary>
    [Fact]
    public void Very_long_template_chain_reports_a_depth_error()
    {
        var text = new StringBuilder("""{ "templates": {""");
        // Each template derives from the next one, T0 from T1 up to T4999 from T5000. With $$ only
        // doubled braces insert a value; single ones are JSON.
        for (var i = 0; i < 5000; i++)
            text.Append($$""" "T{{i}}": { "from": "Test/File/T{{i + 1}}" }, """);
        // T5000 has no base and so ends the chain properly: the length is the only thing wrong. It
        // also follows the last comma left by the loop.
        Resources.AddText("Test/File", text + """ "T5000": {} } }""");
        Assert.Null(Resources.Load<SceneObject>("Test/File/T0"));
        // Two messages belong to this failure: one for the depth, and one for a base that could
        // not be provided.
        ExpectError("more than 64 deep");
        ExpectError("there is no template");
    }

    /// <summary>
    /// The path "." makes the machine its own _dead state. The check reports this, yet the template
    /// still loads, so play needs its own guard: initializing must throw an exception that can be
    /// caught rather than recurse without end.
    /// </summary>
    [Fact]
    public void Machine_that_contains_itself_is_reported_by_the_check_and_throws_in_play()
    {
        Resources.AddText(
            "Test/File",
            """{ "template": { "components": { "GOMultiState": {}, "OrdynLivingFSM": { "_dead": "." } } } }"""
        );
        Resources.Check("Test");
        ExpectError("contains itself");
        // Works on an instance, as play would, not on the loaded template.
        var state = Instantiate(Resources.Load<GOMultiState>("Test/File")!);
        Assert.Throws<InvalidOperationException>(() => state.TryInitializeIfInitializedSubState(null));
    }

    /// <summary>
    /// At 1e30 particles a second even one frame asks for more than could ever be created one by
    /// one. The count must stay within 4096, and at least one particle must exist, so ignoring the
    /// rate altogether would fail too.
    /// </summary>
    [Fact]
    public void Absurd_particle_rate_does_not_hang_a_frame()
    {
        var particles = Authored.Make<ParticleSystem>(("_rate", 1e30f));
        particles.Play();
        Frames(2);
        Assert.InRange(particles.Count, 1, 4096);
    }

    /// <summary>
    /// Pairs a required field with an optional one; the nullable type is what tells them apart. The
    /// first row expects a single error, which shows that leaving _optional unset is accepted.
    /// </summary>
    private sealed class ProbeNeedy : Component
    {
        /// <summary>
        /// The loader fills this private field from content, and no code here reads it, so the
        /// unused-member rule is silenced.
        /// </summary>
        [Serialized, SuppressMessage("Style", "IDE0051")]
        private SceneObject _required;

        [Serialized, SuppressMessage("Style", "IDE0051")]
        private SceneObject? _optional;
    }

    /// <summary>
    /// Offers one event without an argument and one that passes a string, to check calls against
    /// both.
    /// </summary>
    private sealed class ProbeCaller : Component
    {
        /// <summary>
        /// A call from here passes only what its "with" gives. With true the operation must take a
        /// bool, so the misspelt SetActve is reported as not found for True.
        /// </summary>
        [Serialized, SuppressMessage("Style", "IDE0051")]
        private EngineEvent _none = new();

        /// <summary>
        /// The string is passed on to the called operation: "Name" can take it, whereas SetActive,
        /// which needs a bool, is rejected.
        /// </summary>
        [Serialized, SuppressMessage("Style", "IDE0051")]
        private EngineEvent<string> _text = new();
    }

    /// <summary>
    /// Left and Right each hold a component called ProbeTwin. The short name is therefore ambiguous
    /// and the message lists both full names, while "Left.ProbeTwin" is enough to choose one.
    /// </summary>
    private static class Left
    {
        internal sealed class ProbeTwin : Component;
    }

    private static class Right
    {
        internal sealed class ProbeTwin : Component;
    }
}
