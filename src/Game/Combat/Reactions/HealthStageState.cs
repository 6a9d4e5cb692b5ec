namespace Game;

/// <summary>Runs one state for each stage of a boss fight, chosen by the boss's health.</summary>
public sealed class HealthStageState : BranchMonoStateComponent
{
    /// <summary>A boss kneels at this health.</summary>
    private const float KneelingHealth = 1;

    /// <summary>From the highest threshold to the lowest.</summary>
    [Serialized]
    private List<Stage> _stages = [];

    /// <summary>Replaces the stages once the boss kneels.</summary>
    [Serialized]
    private StateField _beaten = new();

    private readonly StateField _idle = new();

    protected override IActorState InitialState => Current.State;

    private StateField Current
    {
        get
        {
            var health = RQAttributes.GetHealth(Main);
            if (health.Current <= KneelingHealth)
                return _beaten;
            var current = _idle;
            foreach (var stage in _stages)
                if (health.Current <= stage.Below * health.CurrentMax)
                    current = stage.State;
            return current;
        }
    }

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _beaten.InitializeIfNeedsInitialize(pool);
        foreach (var stage in _stages)
            stage.State.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.Switch());
    }

    private void Switch() => SwitchStateIfNotEntered(Current.State);

    public record struct Stage
    {
        /// <summary>The stage begins at this fraction of the maximum health.</summary>
        [Serialized]
        public float Below;

        [Serialized]
        public StateField State;
    }
}
