/*
 * Installs four serialized data sets on a main, three under string keys and the character data
 * without one, then binds that same character instance to IOrdynAnimPivotOffsetDataSet. Other code
 * repeats the key strings, as GunAbilityState does with its default "BaseBody", so a key renamed
 * here must be renamed there too.
 */
namespace Game;

/// <summary>The minimum data that a main needs to use abilities.</summary>
public sealed class RQAbilityUserManifest : MBDataSetManifest
{
    [Serialized]
    private AbilityUsageDataSet _abilityUsageData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _cooldownMultiplier = new();

    [Serialized]
    private AbilityTypeDataSet _currentAbilityTypeData = new();

    [Serialized]
    private CharacterDataSet _agentReferenceData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallDictionaryDataElement(main, "BaseBody", _abilityUsageData);
        InstallDictionaryDataElement(main, "CooldownMultiplier", _cooldownMultiplier);
        InstallDictionaryDataElement(main, "Skill", _currentAbilityTypeData);
        InstallData(main, _agentReferenceData);
        BindData<CharacterDataSet, IOrdynAnimPivotOffsetDataSet>(main, _agentReferenceData);
    }
}
