namespace Game;

/// <summary>An image with a hole: it is drawn only outside the mask above it.</summary>
public sealed class CutoutUI : Image
{
    protected override bool InvertsMask => true;
}
