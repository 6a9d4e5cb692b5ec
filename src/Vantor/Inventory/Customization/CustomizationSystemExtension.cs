namespace Vantor;

public static class CustomizationSystemExtension
{
    /// <summary>Puts an instance of the template into a slot; an instance that no slot takes is destroyed.</summary>
    public static void ApplyItemCustomizationToSlot(
        this SlotKey slotKey,
        CustomizationSlotHandler slotHandler,
        SceneObject template
    )
    {
        var instance = EngineObject.Instantiate(template);
        if (!slotHandler.TryAddCustomizationObject(slotKey, instance.GetComponent<CustomizationObject>()!))
            EngineObject.Destroy(instance);
    }
}
