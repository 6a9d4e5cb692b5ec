namespace Vantor;

/// <summary>Carries its object as a child: a hat on a head bone.</summary>
public sealed class BasicCustomizationSlot : CustomizationSlotBase
{
    public override bool TryAddCustomizationObject(CustomizationObject customizationObject)
    {
        TryDestroyCurrent();
        return TryOccupy(customizationObject);
    }
}
