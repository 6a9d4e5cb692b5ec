namespace Vantor;

/// <summary>
/// Wearable equipment: binds its meshes to a character's rig, occupies body slots and joins the character's renderers.
/// </summary>
public sealed class OrdynSlotEquipment : Component, IAuthoringStep
{
    /// <summary>The occupier; found on this object.</summary>
    [Serialized]
    private MainBehaviour? _selfMain;

    [Serialized]
    private List<BoundSkinnedMesh> _boundSkinnedMeshes = [];

    [Serialized]
    private List<BoneSlottedNonSkinnedMesh> _slottedNonSkinnedMeshes = [];

    private IMainBehaviour Wearer => Transform.Parent!.GetComponentInParent<IMainBehaviour>(includeInactive: true)!;

    void IAuthoringStep.Author()
    {
        _selfMain = GetComponent<MainBehaviour>();
        FindMeshesInChildren();
    }

    public void FindMeshesInChildren()
    {
        _boundSkinnedMeshes = [.. GetComponentsInChildren<BoundSkinnedMesh>()];
        _slottedNonSkinnedMeshes = [.. GetComponentsInChildren<BoneSlottedNonSkinnedMesh>()];
    }

    /// <summary>The claim is not validated by a runner, and others can override it.</summary>
    public void Slot(IMainBehaviour characterMain)
    {
        var renderers = Bind(characterMain);
        characterMain.GetDataSet<OrdynOccupiableSlotDataSet>().BeginOccupation(_selfMain!);
        characterMain.GetDataSet<OrdynComponentListDataSet<Renderer>>().List.AddRange(renderers);
    }

    /// <summary>The meshes stay on the rig; the caller hides or removes them.</summary>
    public void Unslot(IMainBehaviour characterMain)
    {
        var renderers = Bind(characterMain);
        var slots = characterMain.GetDataSet<OrdynOccupiableSlotDataSet>();
        if (slots.ContainsOccupier(_selfMain!))
            slots.ReleaseOccupation(_selfMain!);
        foreach (var renderer in renderers)
            characterMain.GetDataSet<OrdynComponentListDataSet<Renderer>>().Remove(renderer);
    }

    public void SlotInHierarchy() => Slot(Wearer);

    public void UnslotInHierarchy() => Unslot(Wearer);

    /// <summary>Returns the renderers of all meshes.</summary>
    private List<Renderer> Bind(IMainBehaviour character)
    {
        _selfMain!.InitializeIfNot();
        Transform.SetParent(character.GetDataSet<IClipsterDataSet>().Clipster.Transform);
        var renderers = new List<Renderer>();
        foreach (var mesh in _boundSkinnedMeshes)
        {
            mesh.BindToAnimatorInHierarchy();
            if (mesh.SkinnedMeshRenderer is { } renderer)
                renderers.Add(renderer);
        }
        foreach (var mesh in _slottedNonSkinnedMeshes)
        {
            mesh.BindToTransformInMainHierarchy();
            renderers.AddRange(mesh.Renderers);
        }
        return renderers;
    }
}
