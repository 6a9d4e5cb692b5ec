namespace Vantor;

/// <summary>Adds a copy of a skinned mesh to a rig.</summary>
public sealed class SkinnedMeshBinder : Component
{
    /// <summary>The model whose skinned meshes supply the bone names.</summary>
    [Serialized]
    private SceneObject _boundMesh;

    [Serialized]
    private SceneObject _skinnedMeshObject;

    /// <summary>The root of the bones to bind to.</summary>
    [Serialized]
    private Transform _hipsTransform;

    /// <summary>The parent of the copy.</summary>
    [Serialized]
    private SceneObject _rigSceneObject;

    public void BindFromPrefab()
    {
        if (SceneObject.IsTemplate)
            return;
        var instance = Instantiate(_skinnedMeshObject, _rigSceneObject.Transform);
        SkinnedMeshUtility.Bind(instance.GetComponent<SkinnedMeshRenderer>()!, _boundMesh, _hipsTransform);
        instance.SetActive(true);
    }
}
