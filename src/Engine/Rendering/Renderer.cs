namespace Engine;

/// <summary>The base of components that draw something with materials.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> All = [];
    private static readonly Material DefaultMaterial = new() { Name = "Plain" };

    [Serialized]
    private List<Material> _materials = [];

    /// <summary>Turn it off for flat or glowing parts.</summary>
    [Serialized]
    private bool _castsShadow = true;

    private int _index = -1;
    private Material? _materialInstance;

    /// <summary>All active and enabled renderers, in no particular order.</summary>
    public static ListView<Renderer> Shown => new(All);

    public bool CastsShadow
    {
        get => _castsShadow;
        set => _castsShadow = value;
    }

    /// <summary>The world-space bounds of everything it draws.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>
    /// The first material, possibly shared with other renderers. Its values override the renderer's own colors.
    /// </summary>
    public Material SharedMaterial
    {
        get => _materials.Count > 0 && Alive(_materials[0]) ? _materials[0] : DefaultMaterial;
        set
        {
            if (_materials.Count == 0)
                _materials.Add(value);
            else
                _materials[0] = value;
        }
    }

    /// <summary>Replaces the materials while it is set. It is not authored or copied.</summary>
    public Material? MaterialOverride { get; set; }

    public Material DrawnMaterial => MaterialOverride ?? SharedMaterial;

    /// <summary>A copy of the material list, never empty; assign it to change the materials.</summary>
    public Material[] SharedMaterials
    {
        get => _materials.Count > 0 ? [.. _materials] : [DefaultMaterial];
        set => _materials = [.. value];
    }

    /// <summary>
    /// This renderer's own instance of the first material, copied from the shared one on first access.
    /// </summary>
    public Material Material
    {
        get
        {
            if (_materialInstance is null || _materialInstance != SharedMaterial)
                SharedMaterial = _materialInstance = new Material(SharedMaterial);
            return _materialInstance;
        }
        set => SharedMaterial = value;
    }

    /// <summary>Appends this renderer's rounded boxes.</summary>
    internal virtual void AddParts(PartList parts) { }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _index = All.Count;
        All.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        var last = All[^1];
        All[_index] = last;
        last._index = _index;
        All.RemoveAt(All.Count - 1);
        _index = -1;
    }
}
