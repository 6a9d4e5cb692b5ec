namespace Game;

/// <summary>When a boss escapes, and where to.</summary>
public sealed class EscapingBossDataSet : MBDataSet
{
    /// <summary>Health points.</summary>
    [Serialized]
    private float _requiredDamageToEscape = 3;

    /// <summary>Used in order, then from the first again.</summary>
    [Serialized]
    private List<Transform> _points = [];

    [Serialized]
    private int _currentPointIndex;

    public event Action<IMainBehaviour, int, int>? onCurrentPointIndexChanged;

    public float RequiredDamageToEscape => _requiredDamageToEscape;

    /// <summary>Set by the decider and consumed by the branch machine.</summary>
    public bool ShouldEscapeTrigger { get; set; }

    public int CurrentPointIndex
    {
        get => _currentPointIndex;
        set => Change(ref _currentPointIndex, value, onCurrentPointIndexChanged);
    }

    /// <summary>Null without points.</summary>
    public Transform? GetCurrentPoint() => _points.Count > 0 ? _points[_currentPointIndex % _points.Count] : null;

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // Detach points that are authored as children of the boss, so that they don't move with it.
        foreach (var point in _points)
            if (point.IsChildOf(main.Transform))
                point.SetParent(main.Transform.Parent);
    }
}
