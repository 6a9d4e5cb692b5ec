/*
 * Runs while the machine is occupied. Entering overrides the camera's follow position, changes the
 * material and shows the fire button; each update then moves the camera toward an offset from the
 * player. A press goes through OnLaunchButtonClicked to ThrowSodaCan, which lowers the ammo count
 * in the shared data set and releases the player when it reaches 0. Exiting gives back the
 * joystick and the camera.
 */
namespace Game;

/// <summary>Throws cans at each press of the fire button, and releases the player with the last one.</summary>
public sealed class VendingMachineOccupiedState : MonoStateComponent
{
    private const int CansPerPress = 4;
    private const float CameraRate = 2;

    /// <summary>Raised after each can.</summary>
    [Serialized]
    private EventSignalContainer _fireFeedback;

    private VendingMachineDataSet _vendingMachineData;
    private PlayerFollow? _playerFollow;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var data = _vendingMachineData = Main.GetDataSet<VendingMachineDataSet>();
        _playerFollow = PlayerFollow.instance;
        _playerFollow?.PositionOverrided = true;
        data.VendingMachineMeshes.SetMaterial(data.OccupiedMaterial);
        if (data.VendingMachineMeshes.Count > 0)
            HostObjects.ShowJoystick(false);
        data.Canvas.SetActive(true);
        this.OnClick(data.FireButton, s => s.OnLaunchButtonClicked());
        data.HandPrefab?.SetActive(false);
        data.TapVisualObject.SetActive(true);
        this.OnUpdate(s => s.MoveCamera());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        HostObjects.ShowJoystick(true);
        Main.RemoveTag("Targetable");
        _playerFollow?.PositionOverrided = false;
    }

    public void OnLaunchButtonClicked()
    {
        // The button outlives the occupation by a frame.
        if (!Main.GetDataSet<AgentConditionData>().Occupied)
            return;
        _vendingMachineData.TapVisualObject.SetActive(false);
        _vendingMachineData.ExitButton.SetActive(true);
        for (var i = 0; i < CansPerPress; i++)
            ThrowSodaCan();
    }

    private void ThrowSodaCan()
    {
        var data = _vendingMachineData;
        data.Clipster.Play(data.FiringAnimation);
        var muzzle = data.FiringAimTransform[Rng.Range(0, data.FiringAimTransform.Count)];
        var can = GOPool!
            .Retrieve(data.SodaCanPrefab, muzzle.Position, Quaternion.Identity)!
            .GetComponent<IMainBehaviour>()!;
        can.InitializeIfNot();
        can.GetComponent<Rigidbody>()!.AddForce(muzzle.Forward * data.LaunchForce);
        // Filled in before BeginIfNot, so that the can starts with its thrower already known and
        // ignored.
        var hitInfo = can.GetDataSet<PhysicalHitInfoDataSet>();
        (hitInfo.SourceMain, hitInfo.ApplierMain, hitInfo.IgnoreSourceMain) = (Main, Main, true);
        can.BeginIfNot();
        data.SodaCanAmmo--;
        _fireFeedback.Raise();
        // Tests for exactly 0 so that one press releases the player only once: with 5 cans left,
        // the second press releases at its first can and goes on to -3.
        if (data.SodaCanAmmo == 0)
            Main.ReleasePlayer();
    }

    private void MoveCamera()
    {
        if (!Alive(_playerFollow))
            return;
        var goal = RQMainGroups.Player.MovePosition() + _vendingMachineData.OccupiedCameraOffset;
        // Covers a share of the remaining way, 4% at 0.02 s; the cap at 1 stops long frames from
        // overshooting.
        _playerFollow.Transform.Position = Vector3.Lerp(
            _playerFollow.Transform.Position,
            goal,
            Math.Min(CameraRate * Time.Delta, 1)
        );
    }
}
