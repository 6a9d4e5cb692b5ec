/*
 * Reads the bonus, boss and tutorial flags from the level's data set on entry and hands each one
 * to CheckoutIf on its own state field. Exit goes through the same Run method with false for all
 * three, so entering and leaving take one path.
 */
namespace Game;

/// <summary>Runs the state tree of each kind that applies to the level: bonus, boss or tutorial.</summary>
public sealed class RQLevelFlowLevelOperationsState : InitializedMonoStateComponent
{
    [Serialized]
    private StateField _bonusLevel = new();

    [Serialized]
    private StateField _bossLevel = new();

    [Serialized]
    private StateField _tutorialLevel = new();

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _bonusLevel.InitializeIfNeedsInitialize(pool);
        _bossLevel.InitializeIfNeedsInitialize(pool);
        _tutorialLevel.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var level = Main.GetDataSet<LevelFlowDataSet>();
        Run(level.BonusLevel, level.BossLevel, level.TutorialLevel);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        Run(false, false, false);
    }

    /// <summary>
    /// The flags are independent, not exclusive: a level with boss and tutorial set passes true to
    /// two fields and false to the bonus field.
    /// </summary>
    private void Run(bool bonus, bool boss, bool tutorial)
    {
        _bonusLevel.State.CheckoutIf(Main, bonus);
        _bossLevel.State.CheckoutIf(Main, boss);
        _tutorialLevel.State.CheckoutIf(Main, tutorial);
    }
}
