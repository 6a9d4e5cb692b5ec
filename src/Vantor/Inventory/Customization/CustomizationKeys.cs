namespace Vantor;

/// <summary>Identifies a slot on a character where a cosmetic item is shown.</summary>
public sealed class SlotKey : GenericKey;

public sealed class CustomizationObjectKey : GenericKey;
