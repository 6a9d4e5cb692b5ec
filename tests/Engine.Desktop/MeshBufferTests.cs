/*
 * Draws short-lived meshes beside a lasting one in a window and counts the buffers that
 * MeshBuffers ends up with.
 */
using System.Runtime.CompilerServices;
using Engine.Desktop;

namespace Tests;

[Trait("Needs", "Window")]
public sealed class MeshBufferTests : EngineTest
{
    [Fact]
    public void Buffers_of_collected_meshes_are_reused_and_those_of_live_meshes_are_not()
    {
        var (buffers, kept) = (new MeshBuffers(), new Mesh());

        // Without inlining, no local of the calling lambda can keep the mesh alive through
        // GC.Collect.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void DrawTemporary() => buffers.Draw(new Mesh());

        var screenshot = TestWindow.Run(() =>
        {
            buffers.Draw(kept);
            for (var i = 0; i < 3; i++)
            {
                DrawTemporary();
                GC.Collect();
            }
        });
        Raylib_cs.Raylib.UnloadImage(screenshot);

        // One for the kept mesh, one shared in turn by the three temporary ones.
        Assert.Equal(2, buffers.Count);
    }
}
