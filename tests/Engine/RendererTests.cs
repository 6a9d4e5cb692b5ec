/*
 * Checks what renderers hand over for drawing: material colors, block dimensions and skinned
 * points. The block tests go through Drawn, which collects a renderer's parts and returns the
 * first, while the skinning test bakes into a separate mesh.
 */
namespace Tests;

public sealed class RendererTests : EngineTest
{
    [Fact]
    public void Shared_material_affects_all_its_renderers_and_an_instance_only_its_own()
    {
        var shared = new Material { Name = "Ice", Color = Color.White };
        var (first, second) = (AddBlock(), AddBlock());
        first.SharedMaterial = second.SharedMaterial = shared;
        // Reading Material gives this renderer its own copy and puts it in place of the shared
        // one, so the later change to red reaches just the first block.
        second.Material.Color = Color.Black;
        shared.Color = new Color(1, 0, 0);
        // Packed colors hold alpha in the highest byte and red in the lowest.
        Assert.Equal([0xFF0000FFu, 0xFF000000u], new[] { first, second }.Select(Drawn).Select(part => part.Color));
        Assert.Same(second.Material, second.SharedMaterial);
    }

    [Fact]
    public void Block_regains_its_color_when_its_original_materials_are_restored()
    {
        var block = AddBlock();
        var before = block.SharedMaterials;
        block.SharedMaterials = [new Material { Color = Color.Black }];
        block.SharedMaterials = before;
        Assert.Equal(0xFFFFFFFFu, Drawn(block).Color);
    }

    [Fact]
    public void Scale_stretches_a_block_but_not_its_corner_radius()
    {
        var block = AddBlock();
        block.Radius = 0.2f;
        block.Transform.LocalScale = new Vector3(4, 1, 2);
        // The turn swaps X and Z in the world bounds, while the part keeps its unrotated half
        // sizes.
        block.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        var part = Drawn(block);
        Assert.Equal((new Vector3(2, 0.5f, 1), 0.2f), (part.Half, part.Radius));
        Assert.True(Vector3.Distance(new Vector3(2, 1, 4), block.Bounds.Size) < 0.001f, block.Bounds.ToString());
    }

    [Fact]
    public void Skinned_mesh_deforms_with_its_bones()
    {
        var skin = new SceneObject("Skin").AddComponent<SkinnedMeshRenderer>();
        var (still, moved) = (new SceneObject("Still").Transform, new SceneObject("Moved").Transform);
        skin.SharedMesh = new Mesh
        {
            Weights = [new BoneWeight(0, 1), new BoneWeight(0, 0.5f, 1, 0.5f), new BoneWeight(1, 1)],
            BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
        };
        skin.SharedMesh.Set([Vector3.Zero, Vector3.UnitX, Vector3.UnitX * 2], [0, 1, 2]);
        skin.Bones = [still, moved];
        moved.Position = new Vector3(0, 2, 0);
        var baked = new Mesh();
        skin.Bake(baked);
        Assert.Equal([Vector3.Zero, new Vector3(1, 1, 0), new Vector3(2, 2, 0)], baked.Points.ToArray());
    }

    private static Block AddBlock() => new SceneObject("Block").AddComponent<Block>();

    /// <summary>
    /// Fails with an exception if the renderer adds no part.
    /// </summary>
    private static Part Drawn(Renderer renderer)
    {
        var parts = new PartList();
        renderer.AddParts(parts);
        return parts.Parts[0];
    }
}
