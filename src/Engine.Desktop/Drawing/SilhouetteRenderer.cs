using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Draws parts twice: flat over everything, then lit and depth-tested. The flat color remains where they are hidden.
/// </summary>
internal sealed class SilhouetteRenderer
{
    private readonly Dictionary<Renderer, Color> _colors = [];
    private readonly PartBatch _flat = new();
    private readonly PartBatch _lit = new();

    public void BeginFrame(Camera camera)
    {
        Silhouette.Collect(camera.Transform.Position, _colors);
        _flat.Parts.Clear();
        _lit.Parts.Clear();
    }

    /// <summary>Takes over drawing an opaque part if its renderer has a silhouette.</summary>
    public bool TryAdd(Renderer renderer, in Part part)
    {
        if (!_colors.TryGetValue(renderer, out var color))
            return false;
        _lit.Parts.Add() = part;
        _flat.Parts.Add() = part with { Color = Color.Black.ToBytes(), Emission = color.ToBytes(), Glow = 0 };
        return true;
    }

    /// <summary>Call it after all other opaque geometry, with the part shader bound.</summary>
    public void Draw()
    {
        Rlgl.DisableDepthTest();
        _flat.Upload();
        _flat.Draw();
        Rlgl.EnableDepthTest();
        _lit.Upload();
        _lit.Draw();
    }
}
