/*
 * Binds the generic event signal and its container to ItemKeyProvider.
 */
namespace Vantor;

public sealed class ItemKeyEventSignal : EventSignal<ItemKeyProvider>;

public sealed class ItemKeyEventSignalContainer : EventSignalContainer<ItemKeyProvider, ItemKeyEventSignal>;
