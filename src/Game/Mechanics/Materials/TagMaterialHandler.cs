namespace Game;

/// <summary>Applies themes to the scene's labeled renderers, at the start or when a channel is raised.</summary>
public sealed class TagMaterialHandler : NonPersistentSingleton<TagMaterialHandler>
{
    /// <summary>If two contain the same tag, the later one wins.</summary>
    [Serialized]
    private List<TagMaterialConfiguration> _configurations = [];

    /// <summary>What the authoring operations work on.</summary>
    [Serialized]
    private List<TagMaterialObject> _materialObjects = [];

    [Serialized]
    private EventSignalContainer? _materialApplyEvent;

    /// <summary>While it is true, objects are themed as they appear.</summary>
    [Serialized]
    private VariableField<boolCVK, bool> _isMaterialsApplied = new();

    private readonly HashSet<TagMaterialObject> _runtimeObjects = [];
    private readonly List<Dictionary<string, TagMaterialPair>> _materialDictionaries = [];

    public void Register(TagMaterialObject materialObject)
    {
        _runtimeObjects.Add(materialObject);
        if (_isMaterialsApplied.Value)
            Apply(_materialDictionaries, materialObject);
    }

    public void Unregister(TagMaterialObject materialObject) => _runtimeObjects.Remove(materialObject);

    public void ApplyRuntimeMaterials()
    {
        _isMaterialsApplied.Get(null);
        foreach (var materialObject in _runtimeObjects)
            Apply(_materialDictionaries, materialObject);
    }

    /// <summary>Authoring: finds the labeled objects of all loaded scenes.</summary>
    public void ScanMaterialObjects() => _materialObjects = [.. Scenes.FindComponents<TagMaterialObject>()];

    /// <summary>Authoring: rewrites every configuration from the first scanned object of each tag.</summary>
    public void SetConfiguration()
    {
        foreach (var configuration in _configurations)
            configuration.TagMaterialPairs =
            [
                .. _materialObjects
                    .DistinctBy(found => found.Tag)
                    .Select(found => new TagMaterialPair
                    {
                        Tag = found.Tag,
                        Materials = found.GetComponent<Renderer>()!.SharedMaterials,
                    }),
            ];
    }

    /// <summary>Authoring: applies the configurations to the scanned objects.</summary>
    public void EditorApplyConfiguration()
    {
        var themes = _configurations.ConvertAll(configuration => configuration.RequestDictionary());
        foreach (var materialObject in _materialObjects)
            Apply(themes, materialObject);
    }

    protected override void OnInitialize()
    {
        foreach (var configuration in _configurations)
            _materialDictionaries.Add(configuration.RequestDictionary());
        _isMaterialsApplied.Get(null);
        _materialApplyEvent?.Register(ApplyRuntimeMaterials);
        if (_isMaterialsApplied.Value)
            ApplyRuntimeMaterials();
    }

    protected override void OnValidDestroy() => _materialApplyEvent?.Unregister(ApplyRuntimeMaterials);

    private static void Apply(List<Dictionary<string, TagMaterialPair>> themes, TagMaterialObject materialObject)
    {
        foreach (var theme in themes)
            if (theme.TryGetValue(materialObject.Tag, out var pair))
                materialObject.ApplyMaterials(pair.Materials);
    }
}
