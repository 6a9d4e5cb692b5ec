/*
 * Checks how a character's data set creates a body from a template, attaches it and publishes its
 * parts, and how it shifts pivots for an animation. The constructor registers the text resources
 * and creates an owner whose data set uses the owner's own transform as the body's parent.
 * Assigning CharacterPrefab then creates the body, and the tests reach its hand through the
 * owner's blackboard. That lookup works only after a body has been assigned.
 */
using Game;

namespace Tests;

public sealed class CharacterBodyTests : LevelTest
{
    /// <summary>
    /// The two entries for "Shoot" are deliberate test data: the first one must win, so the offset
    /// of 9 must never show.
    /// </summary>
    private const string Body = """
        { "template": {
            "components": {
                "GOPoolMember": {},
                "RQHumanoidCharacter": { "_pivotSetups": [{ "PivotCVK": "Test/Keys/Hand" }] },
                "RQAnimPlayPivotOffsetKeeper": { "_offsetSetups": [
                    { "AnimPlayDataKey": "Shoot", "PivotOffsetList": [
                        { "PivotCVK": "Test/Keys/Hand", "OffsetData": { "LocalPositionOffset": [1, 0, 0], "LocalRotationOffset": [0, 0, 0, 1] } }
                    ] },
                    { "AnimPlayDataKey": "Shoot", "PivotOffsetList": [
                        { "PivotCVK": "Test/Keys/Hand", "OffsetData": { "LocalPositionOffset": [9, 9, 9], "LocalRotationOffset": [0, 0, 0, 1] } }
                    ] }
                ] }
            },
            "children": { "Figure": {
                "components": { "Animator": {}, "Block": {}, "TagDefiner": { "_tag": "Skin" } },
                "children": {
                    "Hand": { "at": [0, 1, 0], "components": { "BoxCollider": {}, "Rigidbody": {} } }
                }
            } }
        } }
        """;

    private readonly CharacterDataSet _character;
    private readonly RQMain _main;

    public CharacterBodyTests()
        : base("")
    {
        Resources.AddText("Test/Keys", """{ "assets": { "Hand": { "type": "TransformCVK", "_id": "Hand" } } }""");
        Resources.AddText("Test/Body", Body);
        _main = Fighters.Create("Owner");
        _main.Transform.Position = new Vector3(5, 0, 0);
        // The parent has to be set before a test assigns a prefab, because the body is attached
        // during that assignment.
        _character = Authored.With(_main.GetDataSet<CharacterDataSet>(), "_characterParent", _main.Transform);
    }

    [Fact]
    public void New_body_is_attached_at_once_and_publishes_its_rig()
    {
        var recorded = new List<string>();
        _character.onCharacterInstanceChanged += (_, _, _) => recorded.Add("body");
        _character.onCharacterPrefabChanged += (_, _, _) => recorded.Add("template");
        var template = Resources.Load<SceneObject>("Test/Body")!;

        _character.CharacterPrefab = template;
        // Assigning the same template again must not build a second body or raise another event,
        // so the list below holds one entry of each.
        _character.CharacterPrefab = template;

        // The new body is announced before the template, so a listener to the template already
        // finds the body in place.
        Assert.Equal(["body", "template"], recorded);
        var body = _character.CharacterInstance!;
        Assert.Equal((_main.Transform, new Vector3(5, 0, 0)), (body.Transform.Parent, body.Transform.Position));
        Assert.Equal("Figure", _main.GetDataSet<IClipsterDataSet>().Clipster.Name);
        Assert.Equal("Hand", Hand.Name);
        var rig = _character.HumanoidCharacterInstance!;
        Assert.Equal("Figure", Assert.Single(rig.GetRenderersWithTag("Skin")).Name);
        // Until the ragdoll starts, the limbs follow the animation: their rigidbodies are
        // kinematic and their colliders are off. DoRagdoll reverses both.
        Assert.True(Hand.GetComponent<Rigidbody>()!.IsKinematic && !Hand.GetComponent<Collider>()!.Enabled);
        rig.DoRagdoll();
        Assert.True(!Hand.GetComponent<Rigidbody>()!.IsKinematic && Hand.GetComponent<Collider>()!.Enabled);
        Assert.Empty(Resources.Errors);
    }

    /// <summary>Pools read a template's data before they instantiate it.</summary>
    [Fact]
    public void Instance_of_a_template_whose_data_was_read_has_one_body()
    {
        Resources.AddText(
            "Test/Guard",
            """
            { "template": {
                "components": {
                    "ConfigurableBlackboard": {}, "RQMain": { "_blackboard": ".", "_running": "." }, "EmptyState": {},
                    "AgentManifest": { "_agentReferenceData": { "_characterParent": ".", "_characterPrefab": "Test/Body" } }
                }
            } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Guard")!;
        // Reading the data on the template itself must not leave a body there, as instances would
        // then copy it and add their own.
        template.GetComponent<RQMain>()!.PreparePrefabData();

        var guard = Instantiate(template).GetComponent<RQMain>()!;
        guard.InitializeIfNot();

        Assert.Single(guard.GetComponentsInChildren<RQHumanoidCharacter>());
        Assert.Empty(Resources.Errors);
    }

    [Fact]
    public void Pivot_offset_applies_for_its_animation_and_is_restored()
    {
        _character.CharacterPrefab = Resources.Load<SceneObject>("Test/Body");
        _character.HandleAnimPlayPivotOffsets(Play("Dance"));
        // No offset is set up for "Dance", so the hand keeps its place from the template.
        Assert.Equal(new Vector3(0, 1, 0), Hand.LocalPosition);
        _character.HandleAnimPlayPivotOffsets(Play("Shoot"));
        // The offset replaces the local position and is not added to it, otherwise the result
        // would be (1, 1, 0).
        Assert.Equal(new Vector3(1, 0, 0), Hand.LocalPosition);
        _character.SetPreviousPivotOffsets();
        Assert.Equal(new Vector3(0, 1, 0), Hand.LocalPosition);
    }

    /// <summary>
    /// Looked up anew on each use, so it follows the body that is currently published.
    /// </summary>
    private Transform Hand => Resources.Load<TransformCVK>("Test/Keys/Hand")!.Get(_main.VariableBlackboard!)!.Value!;

    private static ClipsterPlayData Play(string key) => Authored.With(new ClipsterPlayData(), "_key", key);
}
