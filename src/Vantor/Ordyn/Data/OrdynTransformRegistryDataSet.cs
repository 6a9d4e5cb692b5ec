/*
 * Finds transforms by name without searching the hierarchy at run time. Editor configuration
 * collects them into a serialized list, from which initialization fills the dictionary.
 */
namespace Vantor;

/// <summary>A main's transforms by name; for duplicate names the last one wins.</summary>
public sealed class OrdynTransformRegistryDataSet : MBDataSet
{
    [Serialized]
    private List<Setup> _transformSetups = [];

    public Dictionary<string, Transform> Dictionary { get; } = [];

    public bool Contains(TransformKey key) => Dictionary.ContainsKey(key.TransformName);

    /// <summary>
    /// Returns null for an unknown name instead of throwing.
    /// </summary>
    public Transform? Get(TransformKey key) => Dictionary.GetValueOrDefault(key.TransformName);

    public void AddOrSet(TransformKey key, Transform transform) => Dictionary[key.TransformName] = transform;

    protected override void OnConfigureEditorData(IMainBehaviour? main)
    {
        base.OnConfigureEditorData(main);
        // Replaces the whole list, so entries edited by hand are lost at the next configuration
        // with a live main.
        if (Alive(main))
            _transformSetups =
            [
                .. main.GetComponentsInChildren<Transform>()
                    .Select(part => new Setup { TransformName = part.Name, Transform = part }),
            ];
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // The indexer overwrites: of two parts named Hand, the later in the list remains, and it
        // also replaces one registered earlier through AddOrSet.
        foreach (var setup in _transformSetups)
            Dictionary[setup.TransformName] = setup.Transform;
    }

    /// <summary>
    /// Holds the name as it was at configuration; renaming the transform afterwards doesn't change
    /// its key.
    /// </summary>
    public record struct Setup
    {
        [Serialized]
        public string TransformName;

        [Serialized]
        public Transform Transform;
    }
}
