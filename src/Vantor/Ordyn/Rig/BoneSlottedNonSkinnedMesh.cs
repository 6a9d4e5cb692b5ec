namespace Vantor;

/// <summary>A rigid piece of equipment, such as a hat, that sits on a named bone of its wearer.</summary>
public sealed class BoneSlottedNonSkinnedMesh : Component, IAuthoringStep
{
    /// <summary>The equipment's own main; the wearer is the next main above it.</summary>
    [Serialized]
    private MainBehaviour _selfMain;

    [Serialized]
    private TransformKey _transformKey;

    [Serialized]
    private List<Renderer> _renderers = [];

    public List<Renderer> Renderers => _renderers;

    void IAuthoringStep.Author()
    {
        if (_renderers.Count == 0)
            FindRenderersInChildren();
    }

    public void FindRenderersInChildren()
    {
        _renderers.Clear();
        SceneObject.GetComponentsInChildren(_renderers);
    }

    public void BindToTransformInMainHierarchy()
    {
        var wearer = _selfMain.Transform.Parent?.GetComponentInParent<IMainBehaviour>(includeInactive: true);
        var bone = wearer?.SceneObject.Transform.FindNamedTransformInChildren(_transformKey.ID);
        if (bone is null)
            Log.Error("Could not for transform with key = " + _transformKey, this);
        Transform.SetParent(bone);
        Transform.SetLocalPose(new Pose(Vector3.Zero, Quaternion.Identity, Vector3.One));
    }
}
