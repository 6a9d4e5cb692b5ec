using System.Collections;

namespace Drevno.UI;

/// <summary>Flies coins to a counter and counts up as they arrive.</summary>
public sealed class UICoinCollect : Component
{
    private const float SettleDelay = 2;

    [Serialized]
    public SceneObject CoinTemplate;

    /// <summary>Where the coins fly to.</summary>
    [Serialized]
    public RectTransform CoinMovePosition;

    /// <summary>Gets the trigger "Play" for each arrival.</summary>
    [Serialized]
    public Animator? CoinMovedPositionIconAnimator;

    /// <summary>The maximum number of flying coins; 0 for one per unit.</summary>
    [Serialized]
    public int NumberOfAnimatedCoin;

    /// <summary>Pulses when the flight starts.</summary>
    [Serialized]
    public SceneObject? ButtonCoinIcon;

    /// <summary>Extra flight time of each coin over the previous one, in seconds.</summary>
    [Serialized]
    private float delay;

    /// <summary>Seconds of the burst outward.</summary>
    [Serialized]
    private float firstDuration;

    [Serialized]
    private Ease firstEase;

    /// <summary>Seconds of the flight to the counter.</summary>
    [Serialized]
    private float secondDuration;

    [Serialized]
    private Ease secondEase;

    /// <summary>Receives the counted value.</summary>
    [Serialized]
    private IntData? coinData;

    private int current;
    private int difference;
    private int total;
    private Action<int>? onCurrentChanged;
    private Action? _onAnimationEnded;
    private Routine? _routine;
    private bool _isCollecting;

    /// <summary>The value counted so far.</summary>
    public int Current => current;

    /// <summary>Prepares to count from the asset's value.</summary>
    public void Set(IntData coinData, int total)
    {
        this.coinData = coinData;
        Set(coinData.Data, total, null);
    }

    public void Set(int coin, int total, Action<int>? onCurrentChanged) =>
        (current, this.total, difference, this.onCurrentChanged) = (coin, total, total - coin, onCurrentChanged);

    /// <summary>
    /// The total and the end callback are never lost: disabling the component applies them immediately.
    /// </summary>
    public void PlayAnimation(float playDelay, Action? onAnimationEnded)
    {
        Log.Info($"current : {current} total : {total}", this);
        (_isCollecting, _onAnimationEnded) = (true, onAnimationEnded);
        if (IsActiveAndEnabled)
            this.StartCleanRoutine(Collect(playDelay), ref _routine);
        else
            Settle();
    }

    /// <summary>For authored calls: adds an amount, on top of what is still in flight.</summary>
    public void Add(int amount)
    {
        var start = coinData?.Data ?? current;
        Set(start, (_isCollecting ? total : start) + amount, onCurrentChanged);
        PlayAnimation(0, _isCollecting ? _onAnimationEnded : null);
    }

    protected override void WhenDisabled()
    {
        StopRoutine(_routine);
        if (_isCollecting)
            Settle();
    }

    private IEnumerator Collect(float playDelay)
    {
        var icon = ButtonCoinIcon?.Transform;
        icon?.LocalScale = Vector3.One;
        yield return Wait.Seconds(playDelay);
        if (icon is not null)
            Tweens
                .Sequence(icon)
                .Append(Tweens.Scale(icon, new Vector3(1.5f), 0.2f))
                .Append(Tweens.Scale(icon, Vector3.One, 0.25f));
        var count = NumberOfAnimatedCoin > 0 ? Math.Min(NumberOfAnimatedCoin, difference) : difference;
        for (var i = 0; i < count; i++)
        {
            Launch(delay * i / 2, count);
            yield return null;
        }
        yield return Wait.Seconds(SettleDelay);
        Settle();
    }

    private void Launch(float extraSeconds, int count)
    {
        var coin = Instantiate(CoinTemplate, Transform.Position, Quaternion.Identity, Transform);
        var rect = (RectTransform)coin.Transform;
        var burst = new Vector2(Rng.Range(-200, 200), Rng.Range(-100, 200));
        Tweens
            .Sequence(coin)
            .Append(
                Tweens.MoveAnchored(rect, rect.AnchoredPosition + burst, firstDuration + extraSeconds).Ease(firstEase)
            )
            .Append(Tweens.Move(rect, CoinMovePosition.Position, secondDuration + extraSeconds).Ease(secondEase))
            .OnDone(() => UpdateValue(coin, count));
    }

    private void UpdateValue(SceneObject coin, int loopCount)
    {
        Destroy(coin);
        CoinMovedPositionIconAnimator?.SetTrigger("Play");
        // A coin that arrives after the total was applied must not undo later spending.
        if (_isCollecting)
            SetCurrent(Math.Min(current + (int)MathF.Round((float)difference / loopCount), total));
    }

    private void Settle()
    {
        _isCollecting = false;
        SetCurrent(total);
        _onAnimationEnded?.Invoke();
    }

    private void SetCurrent(int value)
    {
        current = value;
        coinData?.SetData(value);
        onCurrentChanged?.Invoke(value);
    }
}
