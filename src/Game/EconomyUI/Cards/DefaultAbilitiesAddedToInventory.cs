/*
 * Goes through the configured abilities when the application prepares, and adds one of each that
 * the inventory lacks.
 */
namespace Game;

/// <summary>Grants the abilities that every player owns from the start.</summary>
public sealed class DefaultAbilitiesAddedToInventory : DirezizApplicationBehaviour
{
    [Serialized]
    private ItemKeyProvider[] DefaultAbilities = [];

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        foreach (var ability in DefaultAbilities)
        {
            // Keeps a repeated preparation from adding an ability that is already owned.
            if (DefaultPlayerInventory.Data.HasItem(ability))
                continue;
            DefaultPlayerInventory.AddItem(ability, 1);
            Log.Info($"Default Item {ability.Name} added");
        }
    }
}
