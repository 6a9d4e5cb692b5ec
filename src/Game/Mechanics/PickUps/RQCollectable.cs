namespace Game;

/// <summary>A pickup, such as a gate key, that shrinks and flies into the main that touches it.</summary>
public sealed class RQCollectable : TouchedBehaviour
{
    private const float ArrivalDistance = 0.7f;

    [Serialized]
    private AudioClip? _collectSound;

    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _audioSource = new();

    [Serialized]
    public SceneObject? CollectFX;

    /// <summary>The collector's point to fly to; its root when the variable is missing.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _moveTargetPivotCVK = new();

    /// <summary>Raised with this object.</summary>
    [Serialized]
    private SceneObjectEventSignalContainer? _collectEvent;

    /// <summary>Fraction of the remaining distance covered per second.</summary>
    [Serialized]
    private float _moveSpeed;

    /// <summary>Return to the pool when the game mode starts.</summary>
    [Serialized]
    private bool _goToPoolOnStart;

    private Transform? _moveTarget;
    private bool _collected;

    protected override bool IsDone => _collected;

    public override void OnGameModeStart(bool wasRunning)
    {
        _audioSource.Get(null);
        if (_goToPoolOnStart)
            GetComponent<GOPoolMember>()?.ReturnPool();
        base.OnGameModeStart(wasRunning);
    }

    protected override void OnTouched(IMainBehaviour main) => _moveTarget = main.Pivot(_moveTargetPivotCVK.Key);

    protected override void Act()
    {
        if (!Alive(_moveTarget))
            return;
        var fraction = Math.Clamp(_moveSpeed * Time.Delta, 0, 1);
        Transform.Position = Vector3.Lerp(Transform.Position, _moveTarget.Position, fraction);
        Transform.LocalScale *= 1 - fraction;
        if (Vector3.Distance(Transform.Position, _moveTarget.Position) <= ArrivalDistance)
            Collect();
    }

    private void Collect()
    {
        _collected = true;
        _audioSource.Value.SafePlayOneShot(_collectSound);
        if (Alive(CollectFX))
            DefaultPoolProvider.Retrieve(CollectFX, Transform.Position, Quaternion.Identity);
        _collectEvent?.Raise(SceneObject);
        SceneObject.SetActive(false);
    }
}
