using System.Collections;

namespace Game;

/// <summary>
/// Drives the camera while <see cref="ManualControl"/> is set: for the boss introduction and for side turns.
/// Otherwise the virtual cameras drive it.
/// </summary>
public sealed class CameraFollow : Component, IAfterFrameTick
{
    private const float Pitch = 50;
    private const float TurnSmoothing = 0.3f;
    private const float Settled = 0.001f;

    private static CameraFollow? _instance;

    [Serialized]
    private Orientation orientation = Orientation.Forward;

    [Serialized]
    private SceneObject? target;

    /// <summary>Smoothing time of the position, in seconds.</summary>
    [Serialized]
    private float smoothSpeed = 0.2f;

    /// <summary>From the target to the camera; y is an absolute height.</summary>
    [Serialized]
    private Vector3 offset;

    /// <summary>The look direction during a turn, before the pitch is applied.</summary>
    [Serialized]
    private Vector3 CameraRotation = Vector3.UnitZ;

    /// <summary>Fraction of the remaining angle covered per second.</summary>
    [Serialized]
    private float RotateSpeed;

    /// <summary>Allows the turn triggers to change the orientation.</summary>
    [Serialized]
    private bool RotateMode;

    /// <summary>While set, this component positions the camera itself.</summary>
    [Serialized]
    public bool ManualControl;

    [Serialized]
    private Vector3 _leftOffset;

    [Serialized]
    private Vector3 _rightOffset;

    [Serialized]
    private Vector3 _forwardOffset;

    private Vector3 velocity;
    private Vector3 _initOffset;
    private float _initSmoothStep;
    private bool rotate;
    private Quaternion? _introRotation;
    private Vector3? _offsetAfterIntro;
    private Routine? _smoothing;

    static CameraFollow() => Runtime.OnReset(() => _instance = null);

    public static CameraFollow? instance => Alive(_instance) ? _instance : null;

    private Quaternion PitchedLook => MathUtil.LookRotation(CameraRotation) * MathUtil.Euler(Pitch, 0, 0);

    public void CameraDirectionForward() => TurnTo(Orientation.Forward, _forwardOffset, 0);

    public void CameraDirectionLeft() => TurnTo(Orientation.Left, _leftOffset, -1);

    public void CameraDirectionRight() => TurnTo(Orientation.Right, _rightOffset, 1);

    /// <summary>Shows the boss, then returns to the player.</summary>
    public void BossSequence(Action? onEnded) => StartRoutine(ShowBoss(onEnded));

    public void AfterFrameTick()
    {
        if (!ManualControl || !Alive(target))
            return;
        var goal = (target.Transform.Position + offset) with { Y = offset.Y };
        Transform.Position = MathUtil.SmoothDamp(Transform.Position, goal, ref velocity, smoothSpeed, Time.Delta);
        if (!rotate && _introRotation is null)
            return;
        var look = _introRotation ?? PitchedLook;
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, look, Math.Clamp(RotateSpeed * Time.Delta, 0, 1));
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        (_initOffset, _initSmoothStep) = (offset, smoothSpeed);
        var first = instance?.SceneObject ?? Camera.Main?.SceneObject;
        if (SceneObject.Tag == Camera.MainTag && first is not null && first != SceneObject)
            Destroy(SceneObject);
        else
            _instance = instance ?? this;
    }

    private void TurnTo(Orientation direction, Vector3 newOffset, float side)
    {
        if (orientation == direction || !RotateMode)
            return;
        orientation = direction;
        // A running boss introduction continues, since its caller waits for the callback.
        StopRoutine(_smoothing);
        _smoothing = StartRoutine(SmoothTurn());
        CameraRotation.X = side;
        if (_introRotation is null)
            offset = newOffset;
        else
            _offsetAfterIntro = newOffset;
    }

    private IEnumerator SmoothTurn()
    {
        rotate = true;
        smoothSpeed = TurnSmoothing;
        yield return Yielders.Get(0.6f);
        while (smoothSpeed > _initSmoothStep + Settled)
        {
            smoothSpeed = MathUtil.Lerp(smoothSpeed, _initSmoothStep, 0.1f);
            yield return null;
        }
        smoothSpeed = _initSmoothStep;
        yield return Yielders.Get(0.2f);
        rotate = false;
    }

    private IEnumerator ShowBoss(Action? onEnded)
    {
        var brain = GetComponent<CameraBrain>();
        if (brain is not null)
            brain.Enabled = false;
        ManualControl = true;
        var playRotation = Transform.Rotation;
        if (RQMainGroups.Boss is { } boss)
        {
            // At this distance the gameplay pitch would look over the boss's head.
            _introRotation = PitchedLook;
            Watch(boss, new Vector3(0, 6.5f, -4.5f));
            yield return Yielders.Get(3);
        }
        smoothSpeed = TurnSmoothing;
        Watch(RQMainGroups.Player, _initOffset);
        _introRotation = playRotation;
        yield return Yielders.Get(1);
        _introRotation = null;
        (offset, _offsetAfterIntro) = (_offsetAfterIntro ?? offset, null);
        smoothSpeed = _initSmoothStep;
        if (brain is not null)
            brain.Enabled = true;
        ManualControl = false;
        onEnded?.Invoke();
    }

    private void Watch(IMainBehaviour? main, Vector3 from) =>
        (target, offset) = (main?.MovementTransform.SceneObject, from);

    public enum Orientation
    {
        Left = 0,
        Right = 1,
        Forward = 2,
    }
}
