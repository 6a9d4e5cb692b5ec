namespace Game;

/// <summary>Subtracts a fixed amount from a main's attribute, bypassing the damage rule.</summary>
/// <param name="ApplicableTags">A main needs one of them to take damage.</param>
internal readonly record struct FlatDamage(List<GenericKey> ApplicableTags, GenericKey Attribute, float Amount)
{
    private static Collider[] _nearby = new Collider[64];

    public void Deal(IMainBehaviour main)
    {
        foreach (var tag in ApplicableTags)
        {
            if (!main.ContainsTag(tag.ID))
                continue;
            // A machine with a player inside carries the player's tags, but not all have health.
            main.TryGetDataSet<OrdynNumericAttributeDataSet>(Attribute.ID)?.Current -= Amount;
            return;
        }
    }

    public void DealToOwner(Collider collider)
    {
        if (collider.GetFinalPointedColliderOwner(out var owner, out _))
            Deal(owner);
    }

    /// <summary>Deals the damage once per collider in the sphere.</summary>
    public void DealAround(Vector3 center, float radius, LayerMask layers)
    {
        var count = Physics.OverlapSphere(center, radius, ref _nearby, layers);
        for (var i = 0; i < count; i++)
            DealToOwner(_nearby[i]);
        Array.Clear(_nearby, 0, count);
    }
}
