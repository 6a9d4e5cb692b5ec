using System.Collections;

namespace Drevno;

/// <summary>Drives a body through its velocity, once per physics step, along a speed curve.</summary>
public abstract class PhysicalPlatform : Component, IPlatform
{
    /// <summary>Relative speed over the time of one move, from 0 to 1.</summary>
    [Serialized]
    protected AnimationCurve _animationCurve = AnimationCurve.Linear(0, 1, 1, 1);

    /// <summary>Defaults to the body on the same object.</summary>
    [Serialized]
    private Rigidbody? _rigidbody;

    /// <summary>Whether the platform is switched on each time it is enabled.</summary>
    [Serialized]
    private bool _autoEnable = true;

    private float _animationCurveIntegral;
    private Vector3 _firstLocalPosition;
    private Routine? _routine;
    private (Rigidbody Body, Action? OnEnd, float? Delay)? _nextMove;
    private bool _isBetweenMoves;

    protected Rigidbody Body => _rigidbody ??= this.GetOrAddComponent<Rigidbody>();

    /// <summary>The running move's duration in seconds.</summary>
    private protected float MoveDuration { get; private set; }

    /// <summary>The elapsed fraction of that duration.</summary>
    private protected float Progress { get; private set; }

    public virtual void Activate(bool enable) => OnActivate(enable);

    protected override void WhenCreated()
    {
        _firstLocalPosition = Transform.LocalPosition;
        _animationCurveIntegral = _animationCurve.IntegrateNew(0, 1, 100);
        this.GetOrAddComponent<IPlatformHolder>();
    }

    protected override void WhenEnabled()
    {
        ResetPosition();
        OnActivate(_autoEnable);
    }

    protected override void WhenDisabled() => Stop();

    protected abstract void OnActivate(bool activated);

    protected void ResetPosition() => Transform.LocalPosition = _firstLocalPosition;

    protected void Stop()
    {
        StopRoutine(_routine);
        // If the end of a move called this, its routine must not start another, and the next move needs a new routine.
        (_nextMove, _isBetweenMoves) = (null, false);
    }

    /// <summary>The curve multiplier that covers the distance in the given time.</summary>
    private protected float BaseSpeed(float distance, float duration) =>
        distance.FractionOf(Durations.Positive(duration) * _animationCurveIntegral);

    /// <summary>Replaces the running move. Any delay, even 0, holds the body still for at least one step.</summary>
    private protected void Run(Rigidbody body, float duration, Action? onEnd, float? delay)
    {
        (MoveDuration, Progress) = (Durations.Positive(duration), 0);
        _nextMove = (body, onEnd, delay);
        // Consecutive moves share one routine, so that a looping platform doesn't allocate.
        if (!_isBetweenMoves)
            this.StartCleanRoutine(Perform(), ref _routine);
    }

    /// <summary>Adds one physics step to the progress and returns it.</summary>
    private protected float StepProgress() => Progress += Time.FixedDelta / MoveDuration;

    private protected abstract void HoldStill(Rigidbody body);

    /// <summary>Drives the body for one physics step; returns false once the move is over.</summary>
    private protected abstract bool Advance(Rigidbody body);

    private IEnumerator Perform()
    {
        while (_nextMove is var (body, onEnd, delay))
        {
            _nextMove = null;
            for (var rested = 0f; delay is not null && (rested == 0 || rested < delay); rested += Time.FixedDelta)
            {
                HoldStill(body);
                yield return Wait.PhysicsStep;
            }
            while (Advance(body))
                yield return Wait.PhysicsStep;
            _isBetweenMoves = true;
            try
            {
                onEnd?.Invoke();
            }
            finally
            {
                _isBetweenMoves = false;
            }
        }
    }
}
