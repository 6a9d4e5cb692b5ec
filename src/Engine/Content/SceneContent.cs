namespace Engine;

/// <summary>The loaded trees of a scene file, from which each opening of the scene is copied.</summary>
internal sealed class SceneContent
{
    /// <summary>Copies all trees into the scene, then makes their created and enabled calls.</summary>
    public void OpenIn(Scene scene) => throw new NotImplementedException();
}
