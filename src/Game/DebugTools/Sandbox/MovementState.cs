/*
 * Listens to the character's fixed-update and animator-move events between entry and exit. Each
 * step turns the body's velocity into the mixer's parameter and samples the stick, and each
 * animator move stores the animation's velocity for readers.
 */
namespace Game;

/// <summary>Feeds the body's local velocity into a two-dimensional mixer.</summary>
public sealed class MovementState : MyBaseState
{
    [Serialized]
    private ClipsterPlayDataSetup _cartesian;

    [Serialized]
    private Rigidbody _rigidbody;

    private MyCharacter _myCharacter;
    private Vector2MixerState? _state;

    public override string StateName => nameof(MovementState);

    public Vector3 AnalogInput { get; private set; }

    public Vector3 AnimatorVelocity { get; private set; }

    protected override void OnEnter(MyCharacter character)
    {
        _myCharacter = character;
        // Null if the transition yields another kind of state; OnFixedUpdate then skips the
        // parameter but still updates the input.
        _state = character.Clipster.Play(_cartesian.AssetTransition) as Vector2MixerState;
        character.onFixedUpdate += OnFixedUpdate;
        character.onAnimatorMove += OnAnimatorMove;
    }

    protected override void OnExit()
    {
        _myCharacter.onFixedUpdate -= OnFixedUpdate;
        _myCharacter.onAnimatorMove -= OnAnimatorMove;
    }

    private void OnFixedUpdate()
    {
        // Local axes give the same parameter for the same gait whichever way the body is turned. Y
        // is dropped, so falling doesn't affect the blend.
        var velocity = Transform.InverseTransformDirection(_rigidbody.Velocity);
        _state?.Parameter = new(velocity.X, velocity.Z);
        var stick = Joystick.Current?.Axes ?? default;
        AnalogInput = new(stick.X, 0, stick.Y);
    }

    private void OnAnimatorMove() => AnimatorVelocity = _myCharacter.Clipster.Velocity;
}
