namespace Drevno;

/// <summary>
/// An authoring tool that moves its object's pivot relative to the children and normalizes their transforms.
/// </summary>
public sealed class CenterPivot : Component
{
    /// <summary>The lowest local height that <see cref="LimitY"/> allows.</summary>
    [Serialized]
    private float minY;

    public void CenterUsingPivots() => Center(Children(), child => child.Position);

    public void CenterUsingRenderers() => Center(Children(), child => BoundsOf(child).Center);

    /// <summary>Moves to the bottom of the first child; the other children move along.</summary>
    public void CenterUsingRenderersYBottom() =>
        Center([.. Children().Take(1)], child => BoundsOf(child).Center with { Y = BoundsOf(child).Min.Y });

    public void LimitY() =>
        Transform.ForEachChild(child =>
            child.LocalPosition = child.LocalPosition with { Y = Math.Max(child.LocalPosition.Y, minY) }
        );

    public void SortByX() => SortBy(child => child.Position.X);

    public void SortByY() => SortBy(child => child.Position.Y);

    /// <summary>Resets this object's scale and keeps the children's world scales.</summary>
    public void UniformScale()
    {
        foreach (var child in Transform.Children)
        {
            Log.Info("item pos : " + child.Position.X, this);
            child.LocalScale = child.LossyScale;
        }
        Transform.LocalScale = Vector3.One;
    }

    private static Bounds BoundsOf(Transform child) =>
        child.GetComponent<Renderer>()?.Bounds ?? new Bounds(child.Position, Vector3.Zero);

    private Transform[] Children() => [.. Enumerable.Range(0, Transform.ChildCount).Select(Transform.GetChild)];

    /// <summary>Moves to the mean of the children's points without moving those children.</summary>
    private void Center(Transform[] children, Func<Transform, Vector3> pointOf)
    {
        Log.Info("Child Count : " + Transform.ChildCount, this);
        if (children.Length == 0)
            return;
        var shift = children.Select(pointOf).Aggregate(Vector3.Add) / children.Length - Transform.Position;
        Transform.Position += shift;
        foreach (var child in children)
            child.Position -= shift;
    }

    private void SortBy(Func<Transform, float> key)
    {
        foreach (var (index, child) in Children().OrderBy(key).Index())
        {
            Log.Info("item pos : " + key(child), this);
            child.SiblingIndex = index;
        }
    }
}
