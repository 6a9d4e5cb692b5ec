namespace Game;

/// <summary>
/// Runs for a host object's whole life: attracts the mind, and moves it outside when it leaves or dies, or play ends.
/// </summary>
public sealed class HostObjectState : MonoStateComponent
{
    /// <summary>After leaving, seconds until walking into the object takes it again.</summary>
    private const float LeaveTime = 0.7f;

    /// <summary>Between the mind's center and the object's surface.</summary>
    private const float TouchDistance = 0.45f;

    /// <summary>Between a wall and the exit: the mind's radius, and a little more.</summary>
    private const float Clearance = 0.35f;

    /// <summary>The highlight that is shown while the object can be taken over.</summary>
    [Serialized]
    private SceneObject? _invite;

    /// <summary>
    /// For an object that the mind can also occupy remotely, in which case there is nothing to leave.
    /// </summary>
    [Serialized]
    private SceneObject? _leaveButton;

    /// <summary>
    /// Where the mind is placed, in meters along the camera's horizontal axes; on the other side while the player steers
    /// left. Behind the object, walking on would take the mind straight back in.
    /// </summary>
    [Serialized]
    private Vector3 _exitOffset = new(1.8f, 0.35f, 0);

    /// <summary>After leaving, the mind must move this far away, or walk into the object, to be pulled in again.</summary>
    [Serialized]
    private float _reinviteDistance = 3.4f;

    /// <summary>On the main while it is not occupied.</summary>
    [Serialized]
    private List<GenericKey> _vacantTags = [];

    private AgentConditionData _condition;
    private AgentTargetableDataSet _targetable;
    private RQPlayerDataSet? _player;
    private Collider? _surface;
    private bool _isVacant;
    private bool _wasJustLeft;
    private double _leftAt;

    /// <summary>After a remote occupation, when moving away means leaving the range of the mind's sensor.</summary>
    private bool _wasLeftFromAfar;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _condition = Main.GetDataSet<AgentConditionData>();
        _targetable = Main.GetDataSet<AgentTargetableDataSet>();
        _surface = Main.SceneObject.GetComponent<Collider>();
        _player = null;
        SetVacant(true);
        this.OnUpdate(s => s.Tick());
    }

    /// <summary>On the player's request. An object that was occupied remotely is not the mind's host.</summary>
    public void Leave()
    {
        if (_player?.HostMain == Main)
            _player.KillHostIfExists();
        else
            Main.ReleasePlayer();
    }

    private void Tick()
    {
        if (_player is null)
            FindPlayer();
        else if (_condition.Occupied && IsPlayOver(_player.Main))
            Main.ReleasePlayer();
        else if (_wasJustLeft && IsSoughtAgain(_player.Main))
            Reinvite(_player.Main);

        if (_isVacant == _condition.Occupied)
            SetVacant(!_isVacant);
        _leaveButton?.SetActive(_player?.HostMain == Main);
        _invite?.SetActive(_isVacant && _targetable.IsTargetable);
    }

    /// <summary>The mind's main may begin after this object's.</summary>
    private void FindPlayer()
    {
        _player = RQMainGroups.Player?.TryGetDataSet<RQPlayerDataSet>();
        this.Subscribe(
            _player,
            (d, h) => d.onMainHostChanged += h,
            (d, h) => d.onMainHostChanged -= h,
            (HostObjectState s, IMainBehaviour mind, IMainBehaviour? oldHost, IMainBehaviour? _) =>
            {
                if (oldHost == s.Main)
                    s.OnLeft(mind);
            }
        );
    }

    private static bool IsPlayOver(IMainBehaviour mind) =>
        RQAttributes.GetHealth(mind).IsMinimum || RQMainGroups.LevelFlowData is { IsEndingOrEnded: true };

    private bool IsFar(IMainBehaviour mind) =>
        Vector3.Distance(mind.MovePosition(), Main.MovePosition()) > _reinviteDistance;

    private bool IsSoughtAgain(IMainBehaviour mind)
    {
        if (!_wasLeftFromAfar && IsFar(mind))
            return true;
        var position = mind.MovePosition();
        return Time.Now > _leftAt + LeaveTime
            && mind.GetDataSet<AgentPlayerInputData>().MoveInput != Vector3.Zero
            && Alive(_surface)
            && Vector3.Distance(_surface.ClosestPoint(position), position) < TouchDistance;
    }

    private void SetVacant(bool isVacant)
    {
        _isVacant = isVacant;
        Main.SetTags(_vacantTags, isVacant);
        if (!isVacant)
            return;
        if (_player is not null)
            Uninvite(_player.Main);
        // Unlike a character, an object survives being left.
        Main.TryGetDataSet<OrdynNumericAttributeDataSet>(RQAttributes.HealthAttribute.ID)?.SetCurrentMaximum();
        Main.TryGetDataSet<OrdynLivingDataSet>()?.ShouldDieTrigger = false;
    }

    private void OnLeft(IMainBehaviour mind)
    {
        Uninvite(mind);
        var movement = mind.GetDataSet<OrdynMovementDataSet>();
        movement.MoveTransform.SetParent(null);
        movement.MoveTransform.Rotation = Quaternion.Identity;
        // A mind that is already simulated by physics was launched, so don't reposition it.
        if (movement.Rigidbody.IsKinematic)
            movement.MoveTransform.Position = FindExit();
    }

    /// <summary>
    /// Tries the other three sides when a wall or a drop blocks the exit. The far side comes first, because a player who
    /// keeps steering along a wall would walk back into the object from the others.
    /// </summary>
    private Vector3 FindExit()
    {
        var scenery = LayerMask.Of("Default");
        var center = Main.MovePosition() + Vector3.UnitY * _exitOffset.Y;
        // A thing that stands still hides the joystick.
        var steering = Joystick.Current?.Axes.X ?? Input.Horizontal;
        var side = steering < 0 ? _exitOffset with { X = -_exitOffset.X } : _exitOffset;
        var preferred = Alive(Camera.Main) ? StickInput.SeenFrom(Camera.Main, side) : side with { Y = 0 };
        var turn = side.X < 0 ? 90 : -90;
        foreach (var angle in (ReadOnlySpan<int>)[0, turn, 180, -turn])
        {
            var offset = Vector3.Transform(preferred, MathUtil.Euler(0, angle, 0));
            if (
                !Physics.Raycast(center, offset, offset.Length() + Clearance, scenery)
                && Physics.Raycast(center + offset, -Vector3.UnitY, 2, scenery)
            )
                return center + offset;
        }
        return center;
    }

    private void Uninvite(IMainBehaviour mind)
    {
        (_wasJustLeft, _leftAt, _wasLeftFromAfar) = (true, Time.Now, IsFar(mind));
        mind.GetDataSet<AgentProximityHostileDetectionData>().DetectedMainList.Remove(Main);
    }

    /// <summary>The mind's sensor still tracks its former host, so it would not detect it again by itself.</summary>
    private void Reinvite(IMainBehaviour mind)
    {
        _wasJustLeft = false;
        var sensor = mind.GetDataSet<AgentProximityHostileDetectionData>();
        if (sensor.DetectedMainSet.Contains(Main) && !sensor.DetectedMainList.Contains(Main))
            sensor.DetectedMainList.Add(Main);
    }
}
