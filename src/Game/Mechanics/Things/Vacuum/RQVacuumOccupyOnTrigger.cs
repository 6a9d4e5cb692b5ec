/*
 * Watches a trigger for the player's main and, while it is inside, repeatedly asks for this main
 * to be occupied. A request makes this main the player's target and marks the base body ability as
 * wanted, but does not itself move the player in. The cooldown spaces the requests.
 */
namespace Game;

/// <summary>Pulls the mind in while it has no host and is inside a trigger.</summary>
public sealed class RQVacuumOccupyOnTrigger : MonoStateComponent
{
    [Serialized]
    private TriggerDetector _detector;

    [Serialized]
    private bool _onlyOccupyOnce;

    /// <summary>Seconds between requests, and after the mind has left.</summary>
    [Serialized]
    private float _occupyCooldown;

    private double _nextOccupyTime;
    /// <summary>
    /// Set when a request is made and never reset, so with _onlyOccupyOnce Tick makes no second
    /// one.
    /// </summary>
    private bool _occupied;
    private bool _playerInRange;
    private bool _notFirstTime;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _detector.SceneObject.SetActive(true);
        this.SubscribeColliders(
            _detector,
            (s, other) => s.SetInRange(other, true),
            (s, other) => s.SetInRange(other, false)
        );
        this.OnUpdate(s => s.Tick());
        // Only later entries wait, or a mind that has just left would be pulled straight back.
        // With a cooldown of 2, entering again at 10 allows no request before 12.
        if (_notFirstTime)
            _nextOccupyTime = Time.Now + _occupyCooldown;
        _notFirstTime = true;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // An inactive trigger raises no exit.
        _playerInRange = false;
        _detector.SceneObject.SetActive(false);
    }

    public void PlayerOccupyThis()
    {
        if (HostObjects.Player.InsideHost)
            return;
        RQMainGroups.Player.GetDataSet<AgentTargetingDataSet>().CurrentTarget = Main;
        RQAttributes.GetBaseBodyAbilityUsage(RQMainGroups.Player).IsDesireUseAbility = true;
        _occupied = true;
    }

    private void SetInRange(Collider other, bool isInRange)
    {
        if (other.GetComponent<IMainBehaviour>() is { } main && main == RQMainGroups.Player)
            _playerInRange = isInRange;
    }

    private void Tick()
    {
        if (!_playerInRange || Time.Now < _nextOccupyTime || (_onlyOccupyOnce && _occupied))
            return;
        PlayerOccupyThis();
        // Also restarts the wait when the player was inside a host and no request was made.
        _nextOccupyTime = Time.Now + _occupyCooldown;
    }
}
