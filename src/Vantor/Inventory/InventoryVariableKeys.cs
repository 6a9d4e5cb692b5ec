/*
 * Binds the generic variable key to three inventory types, with one key class for each.
 */
namespace Vantor;

public sealed class InventoryDataCVK : CustomVariableKey<InventoryData>;

public sealed class ItemRepresentationListCVK : CustomVariableKey<ItemRepresentationList>;

public sealed class InventoryRepresentationKeeperCVK : CustomVariableKey<InventoryRepresentationKeeper>;
