namespace Engine.Desktop;

/// <summary>Draws over the finished picture of the scene, in window pixels from the upper left corner.</summary>
public interface IOverlay
{
    void Draw();
}
