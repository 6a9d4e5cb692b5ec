namespace Game;

/// <summary>Caches a character model's pivots, rigidbodies, colliders, renderers and animator.</summary>
public sealed class RQHumanoidCharacter : Component, IAuthoringStep
{
    [Serialized]
    private List<PivotSetup> _pivotSetups = [];

    /// <summary>Set it for a model whose bodies and joints are authored by hand, or that has no ragdoll.</summary>
    [Serialized]
    private bool _ragdollCreated;

    [Serialized]
    private List<Rigidbody> _rigidbodies = [];

    [Serialized]
    private List<Collider> _colliders = [];

    [Serialized]
    private List<Renderer> _renderers = [];

    [Serialized]
    private AnimationPlayer? _clipsterComponent;

    [Serialized]
    private Animator? _animator;

    public RQHumanoidCharacter() => Materials = new MaterialOverrides(this);

    public MaterialOverrides Materials { get; }

    public List<Rigidbody> Rigidbodies => _rigidbodies;

    public List<Collider> Colliders => _colliders;

    public List<Renderer> Renderers => _renderers;

    public AnimationPlayer? ClipsterComponent => _clipsterComponent;

    public Animator? Animator => _animator;

    void IAuthoringStep.Author() => UpdateCharacter();

    /// <summary>Rebuilds the cached references and leaves the rig kinematic until it becomes a ragdoll.</summary>
    public void UpdateCharacter()
    {
        _animator = GetComponentInChildren<Animator>(true);
        _clipsterComponent = _animator;
        for (var i = 0; i < _pivotSetups.Count; i++)
            _pivotSetups[i] = _pivotSetups[i].FoundBelow(Transform);
        if (!_ragdollCreated && GetComponent<Ragdoll>() is null)
            SceneObject.AddComponent<Ragdoll>();
        _ragdollCreated = true;
        GetComponent<Ragdoll>()?.Author();
        _rigidbodies = [.. GetComponentsInChildren<Rigidbody>()];
        _colliders = [.. GetComponentsInChildren<Collider>()];
        _renderers = [.. GetComponentsInChildren<Renderer>()];
        foreach (var body in _rigidbodies)
            (body.IsKinematic, body.Interpolates) = (true, true);
        foreach (var collider in _colliders)
            collider.Enabled = false;
    }

    /// <summary>Writes each pivot to the blackboard under its key.</summary>
    public void SetPivotsToBlackboard(IVariableBlackboard blackboard)
    {
        foreach (var setup in _pivotSetups)
            blackboard.SetValueOrCreateNewAndSet(setup.PivotCVK, setup.Pivot);
    }

    public List<Renderer> GetRenderersWithTag(string tag) => _renderers.FindAll(renderer => HasTag(renderer, tag));

    public Renderer? GetFirstRendererWithTag(string tag) => _renderers.Find(renderer => HasTag(renderer, tag));

    public void SetMaterials(string tag, Material[] materials)
    {
        foreach (var renderer in _renderers)
            if (HasTag(renderer, tag))
                renderer.SharedMaterials = materials;
    }

    /// <summary>Switches the rig to physics. The caller stops its animation.</summary>
    public void DoRagdoll()
    {
        GetComponent<Ragdoll>()?.Activate();
        foreach (var body in _rigidbodies)
            body.IsKinematic = false;
        foreach (var collider in _colliders)
            (collider.Enabled, collider.IsTrigger) = (true, false);
    }

    /// <summary>Makes the rig kinematic again.</summary>
    public void UndoRagdoll()
    {
        GetComponent<Ragdoll>()?.Deactivate();
        foreach (var body in _rigidbodies)
            body.IsKinematic = true;
        foreach (var collider in _colliders)
            collider.Enabled = false;
    }

    internal static bool HasTag(Renderer renderer, string tag)
    {
        foreach (var component in renderer.SceneObject.Components)
            if (component is TagDefiner definer && definer.Tag == tag)
                return true;
        return false;
    }

    /// <summary>A pivot and the key under which the character's blackboard holds it; the key's id is the name of its object.</summary>
    public record struct PivotSetup
    {
        [Serialized]
        public TransformCVK PivotCVK;

        [Serialized]
        public Transform? Pivot;

        public readonly PivotSetup FoundBelow(Transform root) =>
            this with
            {
                Pivot = VTransformExtension.FindNamedTransformInChildren(root, PivotCVK.ID),
            };
    }
}
