namespace Engine;

/// <summary>Something that is drawn, in the colours of its materials.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> All = [];
    private static readonly Material Plain = new() { Name = "Plain" };

    [Serialized]
    private List<Material> _materials = [];

    [Serialized]
    private bool _castsShadow = true;

    private int _place = -1;
    private Material? _own;

    /// <summary>Every renderer that is enabled and active, in no order.</summary>
    public static ListView<Renderer> Shown => new(All);

    public bool CastsShadow
    {
        get => _castsShadow;
        set => _castsShadow = value;
    }

    /// <summary>The box in the world that holds all that is drawn.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The first material, which others may use too; what it sets holds over the renderer's own colours.</summary>
    public Material SharedMaterial
    {
        get => _materials.Count > 0 && Alive(_materials[0]) ? _materials[0] : Plain;
        set
        {
            if (_materials.Count == 0)
                _materials.Add(value);
            else
                _materials[0] = value;
        }
    }

    /// <summary>Drawn in place of the materials while it is set. It is not authored or copied.</summary>
    public Material? MaterialOverride { get; set; }

    public Material DrawnMaterial => MaterialOverride ?? SharedMaterial;

    /// <summary>A copy of the list of materials, one at least; set it to change them.</summary>
    public Material[] SharedMaterials
    {
        get => _materials.Count > 0 ? [.. _materials] : [Plain];
        set => _materials = [.. value];
    }

    /// <summary>The first material as this renderer's own, copied from the shared one when first asked for.</summary>
    public Material Material
    {
        get
        {
            if (_own is null || _own != SharedMaterial)
                SharedMaterial = _own = new Material(SharedMaterial);
            return _own;
        }
        set => SharedMaterial = value;
    }

    /// <summary>Adds the rounded parts of which this renderer consists.</summary>
    internal virtual void AddParts(PartList parts) { }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _place = All.Count;
        All.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        var last = All[^1];
        All[_place] = last;
        last._place = _place;
        All.RemoveAt(All.Count - 1);
        _place = -1;
    }
}
