namespace Engine.Desktop;

/// <summary>Draws over the rendered scene, in window pixels from the top left corner.</summary>
public interface IOverlay
{
    void Draw();
}
