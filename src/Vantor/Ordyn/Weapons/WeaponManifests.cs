namespace Vantor;

public sealed class OrdynWeaponManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynWeaponDamagingTransformData> _weaponTransformData;

    protected override void OnInstallManifestData(IMainBehaviour main) => _weaponTransformData.InstallField(main);
}

public sealed class OrdynWeaponTargetableObjectManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynWeaponTargetableObjectData> _data;

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}

public sealed class OrdynPositionalHittableObjectDataManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynPositionalHittableObjectData> _data;

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}

public sealed class OrdynWeaponTrailEffectListManifest : OrdynGenericListManifest<OrdynWeaponTrailEffectData>;
