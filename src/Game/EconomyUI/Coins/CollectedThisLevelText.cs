namespace Game;

/// <summary>Shows what the player has earned in this level.</summary>
public sealed class CollectedThisLevelText : Component
{
    [Serialized]
    private Text _coinText;

    [Serialized]
    private Text _gemText;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        var level = RQMainGroups.LevelFlowData;
        _coinText.Value = $"+{level.CollectedCoinThisLevel * level.EarningsMultiplier}";
        _gemText.Value = $"+{level.CollectedGemThisLevel * level.EarningsMultiplier}";
    }
}
