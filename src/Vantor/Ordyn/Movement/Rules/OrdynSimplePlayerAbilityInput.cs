namespace Vantor;

/// <summary>The jump button starts the first ability, or the next one while a running ability allows chaining.</summary>
public sealed class OrdynSimplePlayerAbilityInput : ConfiguredUpdateRule
{
    [Serialized]
    private ConfiguredUpdateField _inputUpdate = new();

    [Serialized]
    private List<SceneObject> _abilityPrefabs = [];

    [Serialized]
    private VantDataSetGetter<OrdynDelegatedMainRunnerDataSet> _mainRunner = new();

    [Serialized]
    private VantTagChecker _isBusyUsingAbilityCheck;

    [Serialized]
    private VantTagChecker _allowChainCheck;

    [Serialized]
    private List<RelationKey> _usedToUserRelations = [];

    [Serialized]
    private List<RelationKey> _userToUsedRelations = [];

    private int _index;

    protected override ConfiguredUpdateField Update => _inputUpdate;

    protected override void GetDataSets() => _mainRunner.GetDataSet(Main);

    protected override void Apply()
    {
        if (!Input.JumpPressed || _abilityPrefabs.Count == 0)
            return;
        var isBusy = _isBusyUsingAbilityCheck.ContainsTag(Main);
        if (isBusy && !_allowChainCheck.ContainsTag(Main))
            return;
        _index = isBusy ? (_index + 1) % _abilityPrefabs.Count : 0;
        var prefab = _abilityPrefabs[_index];
        _mainRunner.Data.RequestStartMain(
            new("PlayerAbilityInput", prefab.PoolID(), prefab, false, _userToUsedRelations, _usedToUserRelations)
        );
    }
}
