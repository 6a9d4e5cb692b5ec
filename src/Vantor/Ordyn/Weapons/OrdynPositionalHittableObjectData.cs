namespace Vantor;

/// <summary>The last hit that a main received.</summary>
public sealed class OrdynPositionalHittableObjectData : MBDataSet
{
    private PositionalEffectData _latestHitData;

    /// <summary>Raised on every hit, also on one equal to the last: main, old, new.</summary>
    public event Action<IMainBehaviour, PositionalEffectData, PositionalEffectData>? onLatestHitDataChanged;

    public PositionalEffectData LatestHitData
    {
        get => _latestHitData;
        set
        {
            var old = _latestHitData;
            _latestHitData = value;
            onLatestHitDataChanged?.Invoke(Main, old, value);
        }
    }
}
