namespace Game;

/// <summary>Shows a character in the player's color. Once the level has ended, it keeps that color.</summary>
public sealed class RQAgentOccupiedMaterialEffects : MonoStateComponent
{
    [Serialized]
    private Material _skinChangeMaterial;

    /// <summary>Only a main with one of these tags changes its color.</summary>
    [Serialized]
    private List<GenericKey> _skinChangingTags = [];

    /// <summary>Empty for the whole model.</summary>
    [Serialized]
    private string _rendererTag = "Skin";

    private MaterialOverrides? _materials;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _materials = Main.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance?.Materials;
        if (Main.HasAnyTag(_skinChangingTags))
            _materials?.Push(this, _skinChangeMaterial, _rendererTag.Length > 0 ? _rendererTag : null);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (RQMainGroups.LevelFlowData is not { IsEnded: true })
            _materials?.Remove(this);
    }
}
