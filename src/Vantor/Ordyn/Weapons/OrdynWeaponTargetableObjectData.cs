namespace Vantor;

/// <summary>Lets weapons hit a main, and names whom the hit counts for: a body part names its character.</summary>
public sealed class OrdynWeaponTargetableObjectData : MBDataSet
{
    [Serialized]
    private VantAddressField _mainTargetAddress;

    public IMainBehaviour? GetMainTarget => _mainTargetAddress.GetAddressMain(Main);
}
