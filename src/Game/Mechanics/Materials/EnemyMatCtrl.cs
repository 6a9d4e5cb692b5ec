namespace Game;

/// <summary>
/// Switches a character model between its materials, for authored calls. It never changes a shared material.
/// </summary>
public sealed class EnemyMatCtrl : Component
{
    [Serialized]
    public Renderer[] meshRenderers = [];

    /// <summary>The default material.</summary>
    [Serialized]
    public Material defMat;

    [Serialized]
    public Material iceMat;

    [Serialized]
    public Material occuppiedMat;

    [Serialized]
    public Material BossMat;

    /// <summary>The view cone.</summary>
    [Serialized]
    public Renderer ConeMesh;

    [Serialized]
    public Color EnemyDetectedMatColor;

    [Serialized]
    public Color DefaultConeMatColor;

    /// <summary>Keep the materials when occupied.</summary>
    [Serialized]
    public bool DontChangeOccMat;

    /// <summary>Freeze only the first material slot.</summary>
    [Serialized]
    public bool DontChangeAllMatToIce;

    public void IceEffectActive()
    {
        if (DontChangeAllMatToIce)
            SetFirstSlots(iceMat);
        else
            SetAllSlots(iceMat);
    }

    public void IceEffectDeactive() => SetFirstSlots(defMat);

    public void ChangeBackToBossMat() => SetFirstSlots(BossMat);

    public void OccuppiedMatActive()
    {
        if (!DontChangeOccMat)
            SetAllSlots(occuppiedMat);
    }

    public void ConeMatRed() => ConeMesh.Material.Color = EnemyDetectedMatColor;

    public void ConeMatDefault() => ConeMesh.Material.Color = DefaultConeMatColor;

    private void SetFirstSlots(Material material)
    {
        foreach (var renderer in meshRenderers)
            renderer.Material = material;
    }

    private void SetAllSlots(Material material)
    {
        foreach (var renderer in meshRenderers)
            renderer.SharedMaterials = Array.ConvertAll(renderer.SharedMaterials, _ => material);
    }
}
