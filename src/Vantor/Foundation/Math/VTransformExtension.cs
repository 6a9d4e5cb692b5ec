namespace Vantor;

/// <summary>Extensions for traversing and editing transform hierarchies.</summary>
public static class VTransformExtension
{
    public static List<Transform> GetFirstChildren(this Transform transform) => [.. transform.Children];

    public static List<Transform> GetAllChildrenWithTag(this Transform transform, string requiredTag)
    {
        var children = new List<Transform>();
        transform.InsertChildrenRecursive(children, requiredTag);
        return children;
    }

    /// <summary>Appends all descendants in post-order, filtered by tag if one is given.</summary>
    public static void InsertChildrenRecursive(
        this Transform transform,
        List<Transform> childrenList,
        string requiredTag
    )
    {
        foreach (var child in transform.Children)
        {
            child.InsertChildrenRecursive(childrenList, requiredTag);
            if (string.IsNullOrEmpty(requiredTag) || child.SceneObject.Tag == requiredTag)
                childrenList.Add(child);
        }
    }

    public static void DoForeachChild(this Transform transform, Action<Transform> action)
    {
        for (var i = 0; i < transform.ChildCount; i++)
            action(transform.GetChild(i));
    }

    public static Transform? FindNamedTransformInChildren(this Transform trans, string name) =>
        trans.FindInHierarchy(candidate => candidate.Name == name);

    public static Transform? FindTransformContainsStringInChildren(this Transform trans, string containedString) =>
        trans.FindInHierarchy(candidate => candidate.Name.Contains(containedString, StringComparison.Ordinal));

    /// <summary>Searches the active descendants only.</summary>
    public static List<T> GetComponentsInChildrenIgnoreSelf<T>(this Transform transform)
        where T : class => [.. transform.Children.SelectMany(child => child.GetComponentsInChildren<T>())];

    public static List<T> GetComponentsInFirstChildren<T>(this Transform transform)
        where T : class => [.. transform.Children.SelectMany(child => child.GetComponents<T>())];

    public static void SetAllScale(this Transform transform, float value) => transform.LocalScale = new Vector3(value);

    public static void SetAllPosition(this Transform transform, float value) => transform.Position = new Vector3(value);

    public static void SetAllLocalPosition(this Transform transform, float value) =>
        transform.LocalPosition = new Vector3(value);

    public static void SetAllRotation(this Transform transform, float value) =>
        transform.EulerAngles = new Vector3(value);

    public static void SetAllLocalRotation(this Transform transform, float value) =>
        transform.LocalEulerAngles = new Vector3(value);

    public static void ResetLocalPosRot(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
    }

    public static void TeleportWorld(this Transform tr, Transform other) =>
        tr.TeleportWorld(other.Position, other.Rotation);

    public static void TeleportWorld(this Transform tr, Vector3 position, Quaternion rotation) =>
        tr.SetPositionAndRotation(position, rotation);

    public static void MoveDelta(this Transform transform, Vector3 deltaPosition) =>
        transform.Position += deltaPosition;

    public static void SetPositionWith(this Transform transform, float? x, float? y, float? z) =>
        transform.Position = transform.Position.With(x, y, z);

    /// <summary>Also sets Z to 0.</summary>
    public static void SetPositionWith(this Transform transform, float? x = null, float? y = null) =>
        transform.SetPositionWith(x, y, 0);

    public static void SetPositionX(this Transform transform, float value) =>
        transform.SetPositionWith(value, null, null);

    public static void SetPositionY(this Transform transform, float value) =>
        transform.SetPositionWith(null, value, null);

    public static void SetPositionZ(this Transform transform, float value) =>
        transform.SetPositionWith(null, null, value);

    public static void Flatten(this Transform transform) => transform.SetPositionY(0);

    /// <summary>Depth-first search that starts with the transform itself.</summary>
    private static Transform? FindInHierarchy(this Transform transform, Func<Transform, bool> predicate)
    {
        if (predicate(transform))
            return transform;
        foreach (var child in transform.Children)
        {
            if (child.FindInHierarchy(predicate) is { } found)
                return found;
        }
        return null;
    }
}
