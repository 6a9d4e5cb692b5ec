namespace Vantor;

/// <summary>Identifies a transform in a hierarchy by name.</summary>
public sealed class TransformKey : GenericKey
{
    [Serialized]
    private string _transformName = "";

    public override string ID
    {
        get => _transformName;
        set => _transformName = value;
    }

    public string TransformName => _transformName;

    public Transform? FindInMainHierarchy(IMainBehaviour main) => Find(main.Transform);

    public Transform? FindInSceneObjectHierarchy(SceneObject sceneObject) => Find(sceneObject.Transform);

    private Transform? Find(Transform root) => root.FindNamedTransformInChildren(_transformName);
}
