namespace Vantor;

/// <summary>An attachment point that shows one cosmetic item.</summary>
public abstract class CustomizationSlotBase : Component
{
    /// <summary>A new object replaces the current one; otherwise an occupied slot refuses it.</summary>
    [Serialized]
    private bool _autoReplace;

    public CustomizationObject? CurrentOccupyingObject { get; private set; }

    public bool AutoReplaces => _autoReplace;

    public void Initialize() => OnInitialize();

    public bool AddCustomizationObject(CustomizationObject customizationObject) =>
        TryAddCustomizationObject(customizationObject);

    /// <returns>Whether the slot took the object.</returns>
    public abstract bool TryAddCustomizationObject(CustomizationObject customizationObject);

    /// <summary>Empties the slot and returns its object, regardless of the key.</summary>
    public virtual bool TryUnbindCustomizationObject(string customizationKey, out CustomizationObject? unbindedObject)
    {
        (unbindedObject, CurrentOccupyingObject) = (CurrentOccupyingObject, null);
        return Alive(unbindedObject);
    }

    protected virtual void OnInitialize() { }

    /// <summary>Destroys the current object if it may be replaced, and returns whether it did.</summary>
    protected bool TryDestroyCurrent()
    {
        if (
            !_autoReplace
            || !Alive(CurrentOccupyingObject)
            || !TryUnbindCustomizationObject(CurrentOccupyingObject.CustomizationKey, out var old)
        )
            return false;
        Destroy(old!.SceneObject);
        return true;
    }

    /// <summary>Attaches the object if the slot is empty.</summary>
    protected bool TryOccupy(CustomizationObject customizationObject)
    {
        if (Alive(CurrentOccupyingObject))
            return false;
        CurrentOccupyingObject = customizationObject;
        customizationObject.Transform.SetParent(Transform);
        customizationObject.Transform.TeleportWorld(Transform);
        return true;
    }
}
