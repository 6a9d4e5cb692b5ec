namespace Game;

/// <summary>An authoring tool that switches instancing on for every material in the loaded scenes.</summary>
public sealed class RQMaterialOptimizations : Component
{
    [Serialized]
    private List<Material> _materials = [];

    public void FindAllUniqueMaterials() =>
        _materials = [.. Scenes.FindComponents<Renderer>().SelectMany(renderer => renderer.SharedMaterials).Distinct()];

    public void SetAllMaterialsGPUInstancing() => _materials.ForEach(material => material.EnableInstancing = true);
}
