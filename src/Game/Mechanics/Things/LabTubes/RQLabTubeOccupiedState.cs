/*
 * Holds the player disabled while Fill grows one group of gauges per frame, and calls Complete
 * when the last group is full. The state does not finish itself: LabTubeStaateMachine leaves it
 * when the occupation ends or AllTubesFilled is set. Progress lives in the gauges' scales and the
 * group index, which entry does not reset, so a machine left half full resumes there.
 */
namespace Game;

/// <summary>Fills the gauges one after another, then breaks the glass and makes the captives the player's allies.</summary>
public sealed class RQLabTubeOccupiedState : MonoStateComponent
{
    private const float AbilitySelectDelay = 1;

    /// <summary>Holds the player while the gauges fill.</summary>
    [Serialized]
    private SceneObject _disableToPlayer;

    /// <summary>Scale units per second.</summary>
    [Serialized]
    public int FillSpeed = 2;

    private LabTubeDataSet _labTubeData;
    private int _currentFillIndex;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _labTubeData = Main.GetDataSet<LabTubeDataSet>();
        HostObjects.Player.AbilitySelectDelay = AbilitySelectDelay;
        RQMainGroups.Player.OfferDisable(_disableToPlayer);
        this.OnUpdate(s => s.Fill());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        FreePlayer();
        // Complete leaves the captives disabled, so new allies are freed here. After an early
        // exit, HoldCaptivesState disables them again.
        _labTubeData.ClearCaptiveDisables();
    }

    private void Fill()
    {
        if (_labTubeData.AllTubesFilled)
            return;
        // The captives are group bosses by now, and must not also become allies.
        if (_labTubeData.AgroEnemies)
        {
            // Clears the occupation, which makes the state machine leave this state.
            Main.ReleasePlayer();
            return;
        }
        var groups = _labTubeData.FillableList;
        // The exact comparison works because MoveTowards stops on its target. Each group needs at
        // least one gauge.
        if (groups[_currentFillIndex].Fillables[0].LocalScale.X == 1)
        {
            if (_currentFillIndex == groups.Count - 1)
            {
                Complete();
                return;
            }
            _currentFillIndex++;
        }
        // At speed 2, a gauge that starts at (0, 1, 1) is full after half a second.
        foreach (var gauge in groups[_currentFillIndex].Fillables)
            gauge.LocalScale = MathUtil.MoveTowards(gauge.LocalScale, Vector3.One, Time.Delta * FillSpeed);
    }

    private void Complete()
    {
        _labTubeData.AllTubesFilled = true;
        FreePlayer();
        _labTubeData.ShatterGlassTubes();
        foreach (var captive in _labTubeData.Captives)
        {
            HostObjects.Player.MindControlledList.Add(captive);
            captive.GetDataSet<MindControllableDataSet>().IsMindControlled = true;
        }
    }

    private void FreePlayer()
    {
        // A disable that something else gave the player must stay, so only this state's own is
        // removed. A second call, on exit after Complete, then changes nothing.
        if (
            RQMainGroups.Player?.TryGetDataSet<OrdynDisableReceiverDataSet>() is { } receiver
            && receiver.ActiveDisablePrefab == _disableToPlayer
        )
            receiver.ActiveDisablePrefab = null;
    }
}
