namespace Vantor;

/// <summary>Makes a main hittable by weapons and selects the hit's target; a body part selects its character.</summary>
public sealed class OrdynWeaponTargetableObjectData : MBDataSet
{
    [Serialized]
    private VantAddressField _mainTargetAddress;

    public IMainBehaviour? GetMainTarget => _mainTargetAddress.GetAddressMain(Main);
}
