namespace Game;

/// <summary>
/// Swings a needle over the multipliers. Starting a video stops the needle; watching it multiplies the level's
/// earnings.
/// </summary>
public sealed class CoinMultiplierRVHandlerState : MonoStateComponent
{
    /// <summary>Degrees from the top to either end of the dial.</summary>
    public const float HalfSwing = 110.8f;

    [Serialized]
    private VantDataSetGetter<CoinMultiplierDataSet> _data = new();

    /// <summary>Maps the timer's fraction to the needle's position, 0 to 1.</summary>
    [Serialized]
    private AnimationCurve _loopCurve = new();

    /// <summary>One swing of the needle.</summary>
    [Serialized]
    private Timer _loopTimer = new();

    /// <summary>One for each of the equal sectors, from the left.</summary>
    [Serialized]
    private List<int> _multiplyAmountsWithOrder = [1];

    /// <summary>The needle.</summary>
    [Serialized]
    private SceneObject _tick;

    [Serialized]
    private Text collectedCoinTxt;

    [Serialized]
    private Text collectedGemTxt;

    [Serialized]
    private List<SceneObject> _disableObjectsOnSuccess = [];

    private float _percentage;
    private bool _isRunning;
    private bool _isVideoUsed;
    private int _multiplierValue;

    public IReadOnlyList<int> Multipliers => _multiplyAmountsWithOrder;

    /// <summary>The index of the sector under the needle; a border belongs to the upper one.</summary>
    public int Sector
    {
        get
        {
            var (sector, step) = (0, 1f / Multipliers.Count);
            while (sector + 1 < Multipliers.Count && _percentage >= step * (sector + 1))
                sector++;
            return sector;
        }
    }

    public static float MapClampRanged(float OldValue, float OldMin, float OldMax, float NewMin, float NewMax) =>
        (OldValue - OldMin) * (NewMax - NewMin) / (OldMax - OldMin) + NewMin;

    /// <summary>Stops the needle without granting anything.</summary>
    public void ClaimReward()
    {
        _isRunning = false;
        VDebug.Log("MultiplyValue is : " + Multipliers[Sector]);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var button = _data.GetDataSet(Main).RvButton;
        this.OnClick(button, s => s.ShowVideo());
        button.Transform.Parent!.SceneObject.SetActive(true);
        (_isRunning, _isVideoUsed, _multiplierValue) = (true, false, 0);
        this.OnUpdate(s => s.Tick());
    }

    private void Tick()
    {
        if (_isRunning)
            Swing();
        if (_multiplierValue == Multipliers[Sector])
            return;
        _multiplierValue = Multipliers[Sector];
        collectedCoinTxt.Value = Extra(RQMainGroups.LevelFlowData.CollectedCoinThisLevel).ToString();
        collectedGemTxt.Value = Extra(RQMainGroups.LevelFlowData.CollectedGemThisLevel).ToString();
    }

    private void Swing()
    {
        _loopTimer.Tick(1);
        if (_loopTimer.IsFinished)
            _loopTimer.Reset();
        _percentage = _loopCurve.Evaluate(_loopTimer.Percentage);
        var angle = MapClampRanged(Math.Clamp(_percentage, 0, 1), 0, 1, HalfSwing, -HalfSwing);
        _tick.Transform.LocalEulerAngles = new Vector3(0, 0, angle);
    }

    private int Extra(int collected) => collected * (Multipliers[Sector] - 1);

    private void ShowVideo()
    {
        if (_isVideoUsed)
            return;
        (_isRunning, _isVideoUsed) = (false, true);
        RewardedVideoProxy.Instance!.ShowRV(OnVideoEnded, "currency_multiplier");
    }

    private void OnVideoEnded(bool wasWatched)
    {
        _isVideoUsed = wasWatched;
        if (wasWatched && CoinHolderUI.instance is { } holder)
        {
            var level = RQMainGroups.LevelFlowData;
            level.EarningsMultiplier = Multipliers[Sector];
            holder.InstantiateCoinInMainCanvas(Extra(level.CollectedCoinThisLevel), CoinHolderUI.Coin);
            holder.InstantiateCoinInMainCanvas(Extra(level.CollectedGemThisLevel), CoinHolderUI.Gem);
            _disableObjectsOnSuccess.SetActiveAll(false);
        }
        _data.Data.onRvClosed.Invoke();
    }
}
