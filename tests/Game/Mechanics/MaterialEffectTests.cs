/*
 * Checks code that swaps, tints or animates materials, plus a few neighbouring effects. Components
 * are built with Authored.Make, time passes with Run, and the results are read back from the
 * renderers. Labeled supplies tagged blocks that start out Plain, so another material on one shows
 * that something acted on it. LoadMaterial serves both input and expectations, and the identity
 * checks rely on repeated loads of a name giving the same object. The last test opens the
 * ready-made Effects stand instead.
 */
using Game;

namespace Tests;

public sealed class MaterialEffectTests : StandTest
{
    /// <summary>
    /// With true the wall turns Pink without a request; with false it stays Plain until the event
    /// is raised. Pink must beat Dusk because both themes list "wall" and Pink comes second, while
    /// neither names "floor".
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Later_theme_wins_at_registration_or_on_request_and_spares_other_tags(bool isApplied)
    {
        TagMaterialConfiguration Theme(string look) =>
            new() { TagMaterialPairs = [new() { Tag = "wall", Materials = [LoadMaterial(look)] }] };
        var request = new EventSignalContainer();
        var handler = Authored.Make<TagMaterialHandler>(
            ("_configurations", new List<TagMaterialConfiguration> { Theme("Dusk"), Theme("Pink") }),
            ("_materialApplyEvent", request),
            ("_isMaterialsApplied", new VariableField<boolCVK, bool> { DefaultValue = isApplied })
        );
        handler.Initialize();
        // The blocks are made after Initialize, so the handler has to pick them up as they appear.
        var (wall, floor) = (Labeled("wall"), Labeled("floor"));
        Run(0.1f);
        Assert.Same(LoadMaterial(isApplied ? "Pink" : "Plain"), wall.SharedMaterial);

        request.Raise();
        Assert.Equal((LoadMaterial("Pink"), LoadMaterial("Plain")), (wall.SharedMaterial, floor.SharedMaterial));
    }

    [Fact]
    public void Authoring_captures_a_theme_and_gathers_labeled_objects()
    {
        var theme = new TagMaterialConfiguration();
        var handler = Authored.Make<TagMaterialHandler>(
            ("_configurations", new List<TagMaterialConfiguration> { theme })
        );
        // Both share a tag but differ in look. One pair is captured, and applying it turns the
        // Pink block Plain, so the first object's material stands for the tag.
        var (first, second) = (Labeled("wall"), Labeled("wall"));
        second.SharedMaterial = LoadMaterial("Pink");
        handler.ScanMaterialObjects();
        handler.SetConfiguration();
        handler.EditorApplyConfiguration();
        Assert.Equal((LoadMaterial("Plain"), 1), (second.SharedMaterial, theme.TagMaterialPairs.Count));

        var (root, group) = (new SceneObject("Root"), new SceneObject("Group"));
        // Nested under Group, this block must arrive with its parent: Group becomes the child of
        // the root, not the block. Repeating SetParent must neither duplicate nor reorder the
        // children.
        second.Transform.SetParent(group.Transform);
        var gatherer = Authored.Make<SetParentForTaggedObjects>(("_parent", root));
        gatherer.ScanObjects();
        gatherer.SetParent();
        gatherer.SetParent();
        Assert.Equal([first.Transform, group.Transform], root.Transform.Children.ToArray());
    }

    /// <summary>
    /// Both slots start Pink. With false, ice puts Dusk on both and thawing sets slot 0 to defMat,
    /// leaving Plain and Dusk. With true, slot 1 is never iced and keeps Pink.
    /// </summary>
    [Theory]
    [InlineData(false, "Dusk")]
    [InlineData(true, "Pink")]
    public void Thawing_restores_only_the_first_slot_and_the_cone_color_is_not_shared(bool firstOnly, string other)
    {
        var (body, cone) = (Labeled("body"), Labeled("cone"));
        body.SharedMaterials = [LoadMaterial("Pink"), LoadMaterial("Pink")];
        var looks = Authored.Make<EnemyMatCtrl>();
        (looks.meshRenderers, looks.iceMat, looks.defMat) = ([body], LoadMaterial("Dusk"), LoadMaterial("Plain"));
        (looks.DontChangeAllMatToIce, looks.ConeMesh, looks.EnemyDetectedMatColor) = (firstOnly, cone, Color.Black);
        looks.IceEffectActive();
        looks.IceEffectDeactive();
        looks.ConeMatRed();
        Assert.Equal([LoadMaterial("Plain"), LoadMaterial(other)], body.SharedMaterials);
        Assert.Equal(Color.Black, cone.SharedMaterial.Color);
        // The cone was given the shared Plain material, so its color must change on a copy, or
        // other users of Plain would turn black too.
        Assert.NotEqual(Color.Black, LoadMaterial("Plain").Color);
    }

    [Fact]
    public void Pulse_oscillates_and_restores_the_material_when_destroyed()
    {
        var (lamp, before) = (LoadMaterial("Lamp"), new Color(0.1f, 0.2f, 0.3f));
        lamp.SetColor(Material.EmissionColorName, before);
        var pulse = Authored.Make<MaterialPulsingBehaviour>(
            ("_materials", new List<Material> { lamp }),
            ("_range", new Vector2(1, 3)),
            ("_color", Color.White)
        );
        // White makes the red channel equal the intensity. Sampled every 0.5 s, a 2 s cycle
        // between 1 and 3 peaks at 1 s and bottoms out at 2 s.
        foreach (var intensity in (float[])[2, 3, 2, 1, 2])
        {
            Run(0.5f);
            Assert.Equal(intensity, lamp.GetColor(Material.EmissionColorName).R, 0.2f);
        }
        DestroyNow(pulse.SceneObject);
        Assert.Equal(before, lamp.GetColor(Material.EmissionColorName));
    }

    [Fact]
    public void Skinned_pose_feeds_the_effect_through_one_mesh()
    {
        var skin = Authored.Make<SkinnedMeshRenderer>();
        (skin.SharedMesh = new Mesh()).Set([Vector3.UnitX], []);
        var particles = Authored.Make<ParticleSystem>(("_rate", 0f), ("_lifetime", 0.2f));
        var effect = Authored.Make<VisualEffect>(("_particles", particles));
        Authored.Make<SkinnedMeshToMesh>(("SkinnedMesh", skin), ("VFXGraph", effect), ("RefreshRate", 0.1f));
        Run(0.2f);
        var mesh = effect.Mesh;
        skin.Transform.Position = new Vector3(10, 0, 0);
        Run(0.5f);
        Assert.Same(mesh, effect.Mesh);
        Assert.Equal(11, particles.Bounds.Center.X, 0.5f);
    }

    [Fact]
    public void Stand_paints_the_suit_moves_the_eye_and_plays_its_timeline_when_play_starts()
    {
        Open("Effects");
        Run(1);
        var camera = Find<Camera>("Overlay");
        Assert.False(camera.IsActiveAndEnabled);
        GameRun.Raise("GameMode/RequestStart");
        Run(1);
        Assert.True(camera.IsActiveAndEnabled);
        Assert.True(Find<ParticleSystem>("Fountain").IsEmitting);
        Assert.Equal(0.6f, RQMainGroups.LevelFlowData.Vignette!.Intensity);
        Assert.NotEqual(Quaternion.Identity, Find<RandomRotatingEye>("Ball").Transform.LocalRotation);
        var hat = Find<RQMain>("Suit").GetDataSet<CharacterDataSet>().HumanoidCharacterInstance!;
        Assert.Contains(
            hat.GetFirstRendererWithTag("SuitmateRandomColor")!.SharedMaterial,
            new[] { LoadMaterial("Pink"), LoadMaterial("Plain") }
        );
        Run(2);
        Assert.False(camera.IsActiveAndEnabled);
    }

    private static Material LoadMaterial(string name) => Resources.Load<Material>("Galleries/Parts/Looks/" + name)!;

    private static Block Labeled(string tag)
    {
        var block = Authored.Make<TagMaterialObject>(("_tag", tag)).SceneObject.AddComponent<Block>();
        block.SharedMaterial = LoadMaterial("Plain");
        return block;
    }
}
