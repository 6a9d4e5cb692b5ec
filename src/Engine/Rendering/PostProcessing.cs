namespace Engine;

/// <summary>Effects on the rendered scene, below the UI. The first enabled component applies to the whole screen.</summary>
public sealed class PostProcessing : Component
{
    private static readonly List<PostProcessing> Volumes = [];

    [Serialized]
    private Vignette _vignette = new();

    static PostProcessing() => Runtime.OnReset(Volumes.Clear);

    public static PostProcessing? Active => Volumes.Count > 0 ? Volumes[0] : null;

    public Vignette Vignette => _vignette;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Volumes.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Volumes.Remove(this);
    }
}
