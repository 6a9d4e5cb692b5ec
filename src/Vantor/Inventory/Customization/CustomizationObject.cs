namespace Vantor;

/// <summary>A cosmetic item that can be put into a slot.</summary>
public sealed class CustomizationObject : Component
{
    [Serialized]
    private GenericKey _customizationKey;

    public string CustomizationKey => _customizationKey.ID;
}
