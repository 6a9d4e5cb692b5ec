namespace Game;

/// <summary>Takes a fixed amount from a main, whoever dealt it and however well the main is protected.</summary>
/// <param name="ApplicableTags">A main needs one of them to be hurt.</param>
internal readonly record struct FlatDamage(List<GenericKey> ApplicableTags, GenericKey Attribute, float Amount)
{
    private static readonly Collider[] Near = new Collider[64];

    public void Deal(IMainBehaviour main)
    {
        foreach (var tag in ApplicableTags)
        {
            if (!main.ContainsTag(tag.ID))
                continue;
            main.GetDataSet<OrdynNumericAttributeDataSet>(Attribute.ID).Current -= Amount;
            return;
        }
    }

    public void DealToOwner(Collider collider)
    {
        if (collider.GetFinalPointedColliderOwner(out var owner, out _))
            Deal(owner);
    }

    /// <summary>Once for each collider near a place.</summary>
    public void DealAround(Vector3 place, float radius, LayerMask layers)
    {
        var count = Physics.OverlapSphere(place, radius, Near, layers);
        for (var i = 0; i < count; i++)
            DealToOwner(Near[i]);
        Array.Clear(Near, 0, count);
    }
}
