namespace Game;

/// <summary>A state that observes the style set selected by the character's locomotion mode.</summary>
public abstract class LocomotionModeState : MonoStateComponent
{
    [Serialized]
    private VarField<stringCVK, string> _locomotionMode = new();

    private Subscription? _dataSubscription;

    protected AgentLocomotionStyleUsageData LocomotionData { get; private set; }

    /// <summary>Subscribes <see cref="Refresh"/> to whichever event of the current set the state depends on.</summary>
    protected abstract Subscription? SubscribeToData();

    protected abstract void Refresh();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _locomotionMode.Get(VariableBlackboard);
        this.Subscribe(_locomotionMode, (s, _) => s.FollowMode());
        FollowMode();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _dataSubscription = null;
    }

    private void FollowMode()
    {
        _dataSubscription?.Release();
        LocomotionData = Main.GetDataSet<AgentLocomotionStyleUsageData>(_locomotionMode.Value!);
        _dataSubscription = SubscribeToData();
        Refresh();
    }
}
