namespace Vantor;

/// <summary>
/// A floating joystick: the press sets its anchor, and the pointer is its stick. The direction keys override the pointer.
/// It is independent of the engine's scene-wide <see cref="Joystick"/>.
/// </summary>
public sealed class MobileJoystick : DirectionalInput, IFrameTick
{
    /// <summary>Pixels by which a key deflects the stick.</summary>
    private const float KeyDeflection = 40;

    [Serialized]
    private Canvas usedCanvas;

    /// <summary>Largest distance between anchor and stick, in canvas units.</summary>
    [Serialized]
    private float maxLimit = 40;

    /// <summary>Dead-zone radius, in canvas units.</summary>
    [Serialized]
    private float deadzoneLimit = 2;

    /// <summary>After a release the stick eases back instead of snapping back.</summary>
    [Serialized]
    private bool useDeadzoning = true;

    /// <summary>Canvas units per second.</summary>
    [Serialized]
    private float deadzoningSpeed = 500;

    /// <summary>The anchor follows a pointer beyond the limit.</summary>
    [Serialized]
    private bool useContinuousMovement = true;

    /// <summary>Follow rate of the anchor, per second.</summary>
    [Serialized]
    private float continuousMovementSpeed = 10;

    [Serialized]
    private float outputScale = 1;

    [Serialized]
    public EngineEvent OnStartTracking = new();

    [Serialized]
    public EngineEvent OnStoppedTracking = new();

    [Serialized]
    public EngineEvent OnActivateJoystick = new();

    [Serialized]
    public EngineEvent OnDeactivateJoystick = new();

    [Serialized]
    public JoystickEvent WhilePointerTracked = new();

    private readonly Action _watchRelease;
    private Vector2 _anchor;
    private Vector2 _pastAnchor;
    private Vector2 _stick;
    private Vector2 _anchorToStick;
    private Vector2 _outputVector;
    private float _outputMagnitude;
    private bool _wasUsingKeys;

    public MobileJoystick() => _watchRelease = WatchRelease;

    public enum State
    {
        Tracking,
        Deadzoning,
        Idle,
    }

    public State CurrentState { get; private set; } = State.Idle;

    public Canvas UsedCanvas
    {
        get => usedCanvas;
        set => usedCanvas = value;
    }

    public float OutputScale
    {
        get => outputScale;
        set => outputScale = value;
    }

    /// <summary>A press is being tracked. Keys don't count.</summary>
    public override bool HasInput => CurrentState == State.Tracking;

    public override float OutputMagnitude => _outputMagnitude;

    /// <summary>At full deflection twice the canvas scale with the pointer, and 1 with keys; times the output scale.</summary>
    public override Vector2 OutputVector => _outputVector;

    public override float NormalizedOutputMagnitude => NormalizedOutputVector.Length();

    public override Vector2 NormalizedOutputVector => MathUtil.Normalized(RawVector);

    public float RawMagnitude { get; private set; }

    public Vector2 RawVector { get; private set; }

    /// <summary>How far the anchor moved in the last step.</summary>
    public Vector2 AnchorPointDelta { get; private set; }

    private float Scale => usedCanvas.Transform.LocalScale.X;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        StaticUpdater.onUpdate -= _watchRelease;
    }

    /// <summary>A drag that leaves the joystick's area keeps its deflection until it returns or ends.</summary>
    protected override void WhenDisabled()
    {
        if (HasInput && SceneObject.ActiveInHierarchy && !IsDestroyPending)
            StaticUpdater.onUpdate += _watchRelease;
        else
            Drop();
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        StaticUpdater.onUpdate -= _watchRelease;
    }

    void IFrameTick.FrameTick()
    {
        var keys = new Vector2(Input.Horizontal, Input.Vertical);
        if (Input.WasPressed(MouseButton.Left) && !HasInput && keys == Vector2.Zero)
            StartTracking();
        // Also while keys are held: a missed release would leave the stick following the pointer.
        if (Input.WasReleased(MouseButton.Left) && HasInput)
            StopTracking();

        if (keys != Vector2.Zero)
            FollowKeys(keys);
        else if (CurrentState == State.Tracking)
            FollowPointer();
        else if (CurrentState == State.Deadzoning)
            SinkBack();
        else if (_wasUsingKeys)
            Center();
        _wasUsingKeys = keys != Vector2.Zero;
    }

    public void OnJoystickActivate()
    {
        _anchor = _pastAnchor = _stick = Input.MousePosition;
        OnActivateJoystick.Invoke();
    }

    public void OnJoystickDeactivate() => OnDeactivateJoystick.Invoke();

    public void OnTrackingStopped() => OnStoppedTracking.Invoke();

    private void StartTracking()
    {
        CurrentState = State.Tracking;
        var offset = Vector2.Abs(Input.MousePosition - _anchor);
        if (Math.Max(offset.X, offset.Y) >= maxLimit * Scale)
            _anchor = _pastAnchor = Input.MousePosition;
        OnStartTracking.Invoke();
    }

    private void StopTracking()
    {
        CurrentState = useDeadzoning ? State.Deadzoning : State.Idle;
        if (!useDeadzoning)
            Center();
        OnTrackingStopped();
    }

    private void WatchRelease()
    {
        if (Input.IsDown(MouseButton.Left) && SceneObject.ActiveInHierarchy)
            return;
        StaticUpdater.onUpdate -= _watchRelease;
        Drop();
    }

    /// <summary>Ends a drag without easing back.</summary>
    private void Drop()
    {
        var wasTracking = HasInput;
        CurrentState = State.Idle;
        Center();
        if (wasTracking)
            OnTrackingStopped();
    }

    private void FollowPointer()
    {
        _stick = Input.MousePosition;
        var length = Math.Min(Vector2.Distance(_stick, _anchor), maxLimit * Scale);
        _anchorToStick = MathUtil.Normalized(_stick - _anchor) * length;
        (RawVector, RawMagnitude) = length < deadzoneLimit * Scale ? (Vector2.Zero, 0) : (_anchorToStick, length);
        PublishDeflection();
    }

    private void SinkBack()
    {
        var deadzone = deadzoneLimit * Scale;
        var length = RawMagnitude - Time.Delta * deadzoningSpeed * Scale;
        RawVector = _anchorToStick = length < deadzone ? Vector2.Zero : NormalizedOutputVector * length;
        RawMagnitude = Math.Max(length, deadzone);
        if (RawMagnitude <= 0)
            CurrentState = State.Idle;
        PublishDeflection();
    }

    private void FollowKeys(Vector2 keys)
    {
        RawVector = _anchorToStick = keys * KeyDeflection;
        _outputVector = NormalizedOutputVector * outputScale;
        _outputMagnitude = _outputVector.Length();
        Publish();
    }

    private void Center()
    {
        (RawVector, _anchorToStick, RawMagnitude) = (Vector2.Zero, Vector2.Zero, 0);
        PublishDeflection();
    }

    private void PublishDeflection()
    {
        var output = RawVector * 2 / maxLimit;
        (_outputVector, _outputMagnitude) = (output * outputScale, output.Length());
        Publish();
    }

    private void Publish()
    {
        if (useContinuousMovement && RawVector != Vector2.Zero)
            _anchor = Vector2.Lerp(_anchor, _stick - RawVector, Math.Clamp(Time.Delta * continuousMovementSpeed, 0, 1));
        AnchorPointDelta = _anchor - _pastAnchor;
        WhilePointerTracked.Invoke(
            new(
                RawMagnitude,
                RawVector,
                NormalizedOutputVector,
                NormalizedOutputMagnitude,
                _outputMagnitude,
                _outputVector,
                _anchor + _anchorToStick,
                _anchor
            )
        );
        _pastAnchor = _anchor;
    }
}
