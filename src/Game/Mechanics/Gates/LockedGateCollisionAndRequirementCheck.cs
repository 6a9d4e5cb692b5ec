/*
 * On entry, fetches the gate's data and the level's collected keys, then checks them at every
 * static update. The detection list tells whether someone is near, and the keys decide between
 * opening the gate and showing the hint. Two flags make each of these happen once.
 */
namespace Game;

/// <summary>Opens the gate for a player who comes near with all its keys. Runs beside a proximity detection state.</summary>
public sealed class LockedGateCollisionAndRequirementCheck : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _keyUsedEvent;

    /// <summary>Activated the first time the player approaches without the keys.</summary>
    [Serialized]
    private SceneObject _needKeyPanel;

    private LockedGateDataSet _lockedGateData;
    private CollectedDataSet _collectedData;
    private AgentProximityHostileDetectionData _hostileDetectionData;
    /// <summary>
    /// Ends all further checks once set, so the trigger and the key event fire only once.
    /// </summary>
    private bool _doorOpened;
    private bool _popUpAppeared;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _lockedGateData = Main.GetDataSet<LockedGateDataSet>();
        _collectedData = RQMainGroups.LevelFlow.GetDataSet<CollectedDataSet>();
        _hostileDetectionData = Main.GetDataSet<AgentProximityHostileDetectionData>();
        _hostileDetectionData.TriggerDetector?.SceneObject.SetActive(true);
        this.OnStaticUpdate(s => s.Check());
    }

    private void Check()
    {
        if (_doorOpened)
            return;
        var hasAllKeys = HasAllKeys();
        // Comes before the proximity test, so the hint disappears as soon as the last key is
        // collected, even far from the gate.
        if (hasAllKeys)
            _needKeyPanel.SetActive(false);
        if (_hostileDetectionData.DetectedMainList.Count == 0)
            return;
        if (hasAllKeys)
        {
            _doorOpened = true;
            _lockedGateData.Animator.SetTrigger("Open");
            _keyUsedEvent.Raise();
        }
        else if (!_popUpAppeared)
        {
            _popUpAppeared = true;
            _needKeyPanel.SetActive(true);
        }
    }

    /// <summary>
    /// Compares the collectables' objects themselves. A gate that requires no keys passes, and so
    /// opens at the first approach.
    /// </summary>
    private bool HasAllKeys()
    {
        foreach (var key in _lockedGateData.RequiredKeysToOpen)
            if (!_collectedData.CollectedGateKeys.Contains(key))
                return false;
        return true;
    }
}
