namespace Vantor;

/// <summary>Retrieves a pooled object and positions it in one call.</summary>
public static class VPoolExtension
{
    /// <summary>Whether the main's object is pooled and not in use.</summary>
    public static bool IsInPool(this IMainBehaviour main) => main.SceneObject.IsInPool();

    public static bool IsInPool(this SceneObject sceneObject) =>
        sceneObject.GetComponent<ISceneObjectPoolMember>()?.PoolMembership is { IsRegistered: true, IsActive: false };

    public static SceneObject? Retrieve(
        this ISceneObjectPoolKeeper keeper,
        SceneObject template,
        Vector3 position,
        Quaternion rotation
    )
    {
        var item = keeper.Retrieve(template);
        item?.Transform.SetPositionAndRotation(position, rotation);
        return item;
    }

    /// <summary>Retrieves an object and attaches it to the parent, at the parent's position and rotation.</summary>
    public static SceneObject? Retrieve(this ISceneObjectPoolKeeper keeper, SceneObject template, Transform parent)
    {
        var item = keeper.Retrieve(template, parent.Position, parent.Rotation);
        item?.Transform.SetParent(parent);
        return item;
    }
}

public static class VPoolHelpers
{
    /// <summary>Retrieves an object and parents it. Omitted parts of the local pose are left unchanged.</summary>
    public static SceneObject? CreateObject(
        ISceneObjectPoolKeeper poolKeeper,
        SceneObject template,
        Transform? parent,
        Vector3? localPos = null,
        Quaternion? localRot = null,
        Vector3? localScale = null
    )
    {
        if (poolKeeper.Retrieve(template) is not { } item)
            return null;
        var transform = item.Transform;
        transform.SetParent(parent);
        transform.LocalPosition = localPos ?? transform.LocalPosition;
        transform.LocalRotation = localRot ?? transform.LocalRotation;
        transform.LocalScale = localScale ?? transform.LocalScale;
        return item;
    }
}
