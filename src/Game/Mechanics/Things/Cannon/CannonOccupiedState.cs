/*
 * Entry looks up the player and the cannon data, shows the canvas and hooks up the launch button.
 * A click plays the effects, puts the player at the muzzle, hands the body to physics, launches it
 * and then releases the player. The barrel sweep is independent of this and runs through PlayT1
 * and PlayT2, which start each other.
 */
namespace Game;

/// <summary>Shows the launch button, which shoots the mind onto the landing target.</summary>
public sealed class CannonOccupiedState : MonoStateComponent
{
    private const float AbilitySelectDelay = 0.5f;
    private const float SweepAngle = 30;

    private CannonDataSet _cannonData;
    private Animator? _animator;
    private IMainBehaviour _playerMain;
    private Rigidbody _playerRb;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Null if the scene has no such camera; the launch then skips the animator flag.
        _animator = Scenes.FindComponent<StateDrivenCamera>()?.Animator;
        _cannonData = Main.GetDataSet<CannonDataSet>();
        _playerMain = RQMainGroups.Player;
        _playerRb = _playerMain.GetDataSet<OrdynMovementDataSet>().Rigidbody;
        _cannonData.CannonMeshes.SetMaterial(_cannonData.OccupiedMaterial);
        if (_cannonData.CannonMeshes.Count > 0)
            HostObjects.ShowJoystick(false);
        _cannonData.CannonCanvas.SetActive(true);
        _cannonData.TapVisual.SetActive(true);
        this.OnClick(_cannonData.LaunchButton, s => s.OnLaunchButtonClicked());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Runs even if the entry left the joystick alone because there were no meshes.
        HostObjects.ShowJoystick(true);
    }

    public void OnLaunchButtonClicked()
    {
        // The button outlives the occupation by a frame.
        if (!Main.GetDataSet<AgentConditionData>().Occupied)
            return;
        var muzzle = _cannonData.CannonAimTransform.Position;
        _cannonData.AudioSource.PlayOneShot(_cannonData.FireSound);
        _cannonData.CannonCanvas.SetActive(false);
        _animator?.SetBool("Grounded", false);
        _cannonData.Clipster.Play(_cannonData.FiringAnimation);
        DefaultPoolProvider.Retrieve(_cannonData.ExplosionFx, muzzle, Quaternion.Identity);
        _playerMain.OfferDisable(_cannonData.LaunchDisablePrefab);
        _playerMain.GetDataSet<OrdynMovementDataSet>().MoveTransform.Position = muzzle;
        // A kinematic body ignores velocity and gravity, so this must precede Launch.
        _playerRb.IsKinematic = false;
        HostObjects.Player.AbilitySelectDelay = AbilitySelectDelay;
        _playerMain.GetDataSet<CharacterDataSet>().Collider!.Enabled = true;
        Launch();
        Main.ReleasePlayer();
    }

    /// <summary>
    /// Needs the data and body that the entry looks up, so call it only after that. For scale,
    /// rising 3 m against -9.81 takes an upward speed of sqrt(2 * 9.81 * 3), about 7.7 m/s.
    /// </summary>
    public Vector3 CalculateLaunchVelocity() =>
        Flight.ArcVelocity(
            _cannonData.LandingTarget.Position - _playerRb.Position,
            _cannonData.Height,
            _cannonData.Gravity
        );

    /// <summary>Starts an endless sweep of the barrel, to the right first.</summary>
    public void PlayT1() => Sweep(SweepAngle, PlayT2);

    /// <summary>Starts an endless sweep of the barrel, to the left first.</summary>
    public void PlayT2() => Sweep(-SweepAngle, PlayT1);

    private void Launch()
    {
        Physics.Gravity = Vector3.UnitY * _cannonData.Gravity;
        _playerRb.UseGravity = true;
        _playerRb.Velocity = CalculateLaunchVelocity();
    }

    /// <summary>
    /// The end of each tween calls the opposite method, so the yaw goals alternate: 30, -30, 30 and
    /// so on.
    /// </summary>
    private void Sweep(float yaw, Action next) =>
        Tweens
            .RotateLocal(_cannonData.CannonHeadTransform, MathUtil.Euler(0, yaw, 0), 1)
            .Ease(Ease.Linear)
            .OnDone(next);
}
