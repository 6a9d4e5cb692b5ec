namespace Engine;

/// <summary>Draws the opaque blocks below an object in a flat color wherever something else hides them.</summary>
/// <remarks>Objects that have a silhouette hide each other as usual.</remarks>
public sealed class Silhouette : Component
{
    private static readonly List<Silhouette> All = [];
    private static readonly List<Renderer> Found = [];

    [Serialized]
    private SceneObject _root;

    [Serialized]
    private Color _color = Color.White;

    /// <summary>Distance from the camera beyond which there is no silhouette.</summary>
    [Serialized]
    private float _range = float.MaxValue;

    /// <summary>Replaces the dictionary's entries with every renderer that has a silhouette, and its color.</summary>
    internal static void Collect(Vector3 eye, Dictionary<Renderer, Color> colors)
    {
        colors.Clear();
        foreach (var silhouette in All)
        {
            if (Vector3.Distance(silhouette.Transform.Position, eye) > silhouette._range)
                continue;
            silhouette._root.GetComponentsInChildren(Found);
            foreach (var renderer in Found)
                colors[renderer] = silhouette._color;
            Found.Clear();
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        All.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        All.Remove(this);
    }
}
