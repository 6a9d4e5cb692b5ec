namespace Drevno;

/// <summary>Completes when the pools run low.</summary>
public sealed class EC_Spawnable : EndingCondition
{
    /// <summary>The count threshold: exclusive for a single pool, inclusive for the total of all pools.</summary>
    [Serialized]
    private int treshHold = 5;

    /// <summary>Watch only the pool <see cref="PoolableName"/>.</summary>
    [Serialized]
    public bool SpesificPoolable;

    [Serialized]
    public string PoolableName = "";

    private int initialCount;

    private int WaitingCount =>
        (
            SpesificPoolable
                ? PoolManager.Instance?.GetPoolableCount(PoolableName)
                : PoolManager.Instance?.GetAllPoolableCount()
        ) ?? 0;

    public override bool CheckEnded() => SpesificPoolable ? WaitingCount < treshHold : WaitingCount <= treshHold;

    public override float GetPercentage() => MathExtension.FractionOf(initialCount - WaitingCount, initialCount);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        initialCount = WaitingCount;
        Log.Info("initial count : " + initialCount, this);
    }
}
