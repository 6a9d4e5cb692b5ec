namespace Game;

/// <summary>Takes a fixed amount from a main, whoever dealt it and however well the main is protected.</summary>
internal static class FlatDamage
{
    /// <summary>A main needs one of the tags to be hurt.</summary>
    public static void Deal(IMainBehaviour main, List<GenericKey> applicableTags, GenericKey attribute, float damage)
    {
        foreach (var tag in applicableTags)
        {
            if (!main.ContainsTag(tag.ID))
                continue;
            main.GetDataSet<OrdynNumericAttributeDataSet>(attribute.ID).Current -= damage;
            return;
        }
    }
}
