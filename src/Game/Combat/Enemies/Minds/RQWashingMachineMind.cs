namespace Game;

/// <summary>Runs a locomotion main and, while anything is near, interrupts it with a random ability after each cooldown.</summary>
public sealed class RQWashingMachineMind : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynProximityDetectionDataSet> _proximityData = new();

    [Serialized]
    private DMRPrefabRequester _prefabRequester = new();

    [Serialized]
    private OrdynEventField<DMREventArgs> _onFinishOrCancelMain = new();

    /// <summary>Runs only while something is near, and restarts with the locomotion.</summary>
    [Serialized]
    private Timer _perSkillCooldown = new();

    [Serialized]
    private SceneObject _locomotionPrefab;

    /// <summary>Without any, it only runs its locomotion.</summary>
    [Serialized]
    private List<SceneObject> _abilityPrefabs = [];

    private SceneObject? _currentRunning;
    private bool _isLocomotion;

    public void OnFinishOrCancelMain(OrdynSenderArgs sender, DMREventArgs args)
    {
        if (_currentRunning is null || args.MainID != _currentRunning.PoolID())
            return;
        _currentRunning = null;
        if (!_isLocomotion)
            StartLocomotion();
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _proximityData.GetDataSet(Main);
        this.Subscribe(_onFinishOrCancelMain, (s, sender, args) => s.OnFinishOrCancelMain(sender, args));
        StartLocomotion();
        this.OnUpdate(s => s.Tick());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        CancelRunning();
    }

    private void Tick()
    {
        if (_proximityData.Data.DetectedMainSet.Count == 0)
        {
            if (!_isLocomotion)
                StartLocomotion();
            return;
        }
        _perSkillCooldown.Tick(1);
        if (_isLocomotion && _perSkillCooldown.IsFinished && _abilityPrefabs.Count > 0)
            Run(_abilityPrefabs[Rng.Range(0, _abilityPrefabs.Count)], isLocomotion: false);
    }

    private void StartLocomotion()
    {
        Run(_locomotionPrefab, isLocomotion: true);
        _perSkillCooldown.Reset();
    }

    private void Run(SceneObject prefab, bool isLocomotion)
    {
        CancelRunning();
        (_currentRunning, _isLocomotion) = (prefab, isLocomotion);
        _prefabRequester.RequestStart(Main, prefab);
    }

    private void CancelRunning()
    {
        if (_currentRunning is not { } running)
            return;
        // Cleared first, or the runner's report of this cancel would start a second locomotion.
        _currentRunning = null;
        _prefabRequester.RequestCancel(Main, running);
    }
}
