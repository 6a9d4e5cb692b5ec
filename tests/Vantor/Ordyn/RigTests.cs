/*
 * Checks how a character rig takes over skinned meshes, sounds its footsteps and reports changes
 * of IK data. The mesh tests build a small model with named bones, bind it to the humanoid rig and
 * compare the resulting bone references. The footstep test plays an authored walk for a fixed
 * number of frames and counts voices. The IK test records events in a list, so that their order is
 * checked along with their number.
 */
namespace Tests;

public sealed class RigTests : EngineTest
{
    [Fact]
    public void Copied_skinned_mesh_binds_to_the_rig_bones_by_name()
    {
        var model = new SceneObject("model");
        var cloak = new SceneObject("cloak", model.Transform).AddComponent<SkinnedMeshRenderer>();
        // Head has a counterpart in the rig and Wing has none, which covers both outcomes of the
        // lookup by name.
        cloak.Bones =
        [
            new SceneObject("Head", model.Transform).Transform,
            new SceneObject("Wing", model.Transform).Transform,
        ];
        var rig = Instantiate(Resources.Load<SceneObject>("Characters/Humanoid")!)
            .GetComponent<HumanoidBodyTransform>()!;

        var copy = Assert.Single(SkinnedMeshUtility.CreateSkinnedMeshFromMeshObject(model, rig.Hips, rig.Transform));

        var bound = copy!.GetComponent<SkinnedMeshRenderer>()!;
        // The unmatched bone leaves a null in its place. Skin weights refer to bones by index, so
        // dropping the entry would shift the bones after it.
        Assert.Equal(new[] { rig.Head, null }, bound.Bones);
        Assert.Same(rig.Hips, bound.RootBone);
    }

    /// <summary>
    /// Covers two routes to the same result: a binder that puts a copy of a loose object under the
    /// holder, and a component that binds a mesh already worn there.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Skinned_mesh_binds_to_the_rig_by_the_bone_names_of_its_model(bool isCopy)
    {
        var (model, mesh) = (new SceneObject("model"), new Mesh { Name = "cloak" });
        var source = new SceneObject("cloak", model.Transform).AddComponent<SkinnedMeshRenderer>();
        source.Bones = [new SceneObject("Head", model.Transform).Transform];
        // The model's root bone is Neck and not the hips, so the last assertion can tell a root
        // found by name from the hips handed to the binder.
        source.RootBone = new SceneObject("Neck", model.Transform).Transform;
        var rig = Instantiate(Resources.Load<SceneObject>("Characters/Humanoid")!)
            .GetComponent<HumanoidBodyTransform>()!;
        var holder = new SceneObject("holder", rig.Transform);
        var worn = new SceneObject("worn", isCopy ? null : holder.Transform);
        // The worn renderer gets a mesh but no bones, so the bone names can come only from the
        // model. The mesh has the same name as the model's renderer object.
        worn.AddComponent<SkinnedMeshRenderer>().SharedMesh = mesh;

        if (isCopy)
            Authored
                .Make<SkinnedMeshBinder>(
                    ("_boundMesh", model),
                    ("_skinnedMeshObject", worn),
                    ("_hipsTransform", rig.Hips),
                    ("_rigSceneObject", holder)
                )
                .BindFromPrefab();
        else
        {
            var bound = Authored.With(worn.AddComponent<BoundSkinnedMesh>(), "_skinnedMeshFBX", model);
            bound.FindMeshes();
            // The holder is switched off before binding, yet the renderer below it must be active
            // afterwards, so the binding has to work on an inactive hierarchy and leave it active.
            holder.SetActive(false);
            bound.BindToAnimatorInHierarchy();
        }

        var renderer = holder.GetComponentInChildren<SkinnedMeshRenderer>()!;
        Assert.True(renderer.IsActiveAndEnabled);
        Assert.Same(rig.Head, Assert.Single(renderer.Bones));
        Assert.Same(rig.Neck, renderer.RootBone);
    }

    /// <summary>
    /// The walk clip sits at 1.6 in the mixer, so 1.6 is its full pace and must sound, while 0.4
    /// must stay silent. The two FootstepL events lie 0.02 apart to probe for a doubled step, and
    /// "Other" is an event that names no footstep.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 0)]
    [InlineData(1.6f, 4)]
    public void Footsteps_sound_once_a_step_and_only_when_moving(float speed, int steps)
    {
        Resources.AddText(
            "Test/Walker",
            """
            { "templates": { "Figure": { "from": "Galleries/Parts/States/Shared/Actor", "components": {
                "Animator": {}, "AudioSource": {},
                "ClipsterComponentVBO": { "_clipster": { "key": "Galleries/Parts/States/Shared/Player", "default": "." } },
                "ClipsterLayerPlayerState": { "_clipster": "Galleries/Parts/States/Shared/Player" },
                "FootstepEffectBehaviour": { "_layerPlayer": ".", "_footstepAudioSource": ".", "_footstepClips": ["Sounds/Fight/Footstep1"] },
                "MonoActor": { "_beginSelf": true, "_runningStates": [".:ClipsterLayerPlayerState"] }
            } } }, "assets": { "Walk": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": { "_clipsterTransition": {
                "type": "LinearMixerTransition", "_clips": [{ "_clip": "Characters/Motions/Walk", "_at": 1.6 }],
                "_events": [["FootstepL", 0.2], ["FootstepL", 0.22], ["Other", 0.45], ["FootstepR", 0.7]]
            } } } } }
            """
        );
        var figure = Instantiate(Resources.Load<SceneObject>("Test/Walker/Figure")!);
        // The actor begins by itself, so one frame passes before its layer state is asked to play.
        Clock.Frames(1);
        var walk = Resources.Load<ClipsterPlayDataSetup>("Test/Walker/Walk")!.CreatePlayDataInstance();
        figure.GetComponent<ClipsterLayerPlayerState>()!.Play(walk, false, false);
        // Collecting ids in a set counts a voice once even if it sounds over several frames, and
        // keeps it after it has ended.
        var voices = new HashSet<long>();
        for (var frame = 0; frame < 72; frame++)
        {
            walk.FloatParameter = speed;
            Clock.Frames(1);
            voices.UnionWith(Sounds.Voices.Select(voice => voice.Id));
        }
        Assert.Equal(steps, voices.Count);
    }

    /// <summary>
    /// The first group of assignments must stay silent, the second must raise events.
    /// </summary>
    [Fact]
    public void IK_data_requests_a_new_solution_after_the_value_event_and_only_for_a_real_change()
    {
        var (data, events) = (new IKDataBase { Rotation = Quaternion.Identity }, new List<string>());
        data.onWeightChanged += changed => events.Add($"weight {changed.Weight}");
        data.onPositionChanged += _ => events.Add("position");
        data.onRequireRecalculate += _ => events.Add("solve");

        (data.Weight, data.Position, data.Rotation) = (0, new Vector3(1e-6f, 0, 0), MathUtil.Euler(0, 0.01f, 0));
        // NaN compares unequal even to itself, so a plain inequality test would take it for a
        // change. The two tiny steps above, 1e-6 in position and 0.01 degrees in rotation, must be
        // ignored as well.
        data.RotationWeight = float.NaN;
        Assert.Empty(events);

        (data.Weight, data.Position, data.VerticalAngleLimits) = (1, Vector3.One, Vector2.One);
        // A tuple assignment runs from left to right, which fixes this order. The handler prints
        // 1, so the weight is stored before its event is raised. The angle limits add only a
        // "solve", as no value event is recorded for them.
        Assert.Equal(["weight 1", "solve", "position", "solve", "solve"], events);
    }
}
