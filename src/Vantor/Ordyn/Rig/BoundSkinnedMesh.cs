namespace Vantor;

/// <summary>A skinned mesh, such as clothing, that binds to the rig it is placed under.</summary>
public sealed class BoundSkinnedMesh : Component, IAuthoringStep
{
    /// <summary>The model whose skinned meshes supply the bone names.</summary>
    [Serialized]
    private SceneObject _skinnedMeshFBX;

    [Serialized]
    private SkinnedMeshRenderer? _skinnedMesh;

    public event Action? onBind;

    public SkinnedMeshRenderer? SkinnedMeshRenderer => _skinnedMesh;

    void IAuthoringStep.Author()
    {
        if (_skinnedMesh is null)
            FindMeshes();
    }

    public void FindMeshes() => _skinnedMesh = GetComponentInChildren<SkinnedMeshRenderer>();

    public void BindToAnimatorInHierarchy()
    {
        if (_skinnedMesh is null || GetComponentInParent<Animator>(includeInactive: true) is not { } animator)
        {
            Log.Error($"{Name} needs a skinned mesh and an animator above it.", this);
            return;
        }
        SkinnedMeshUtility.Bind(_skinnedMesh, _skinnedMeshFBX, animator.Transform);
        onBind?.Invoke();
        _skinnedMesh.Transform.Parent?.SceneObject.SetActive(true);
    }
}
