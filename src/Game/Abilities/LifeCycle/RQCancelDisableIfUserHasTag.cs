/*
 * Checks the victim's tags on enter and again whenever they change. The first match starts a
 * routine that clears the victim's active disable one frame later, and leaving the state stops
 * that routine.
 */
using System.Collections;

namespace Game;

/// <summary>On a disable main: ends the disable one frame after its victim carries one of the tags.</summary>
public sealed class RQCancelDisableIfUserHasTag : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynGeneralAbilityDataSet> _generalAbilityData = new();

    [Serialized]
    private List<GenericKey> _enderTags = [];

    /// <summary>
    /// Stays set after the routine has run, so further tag changes start no second one until the
    /// state is left.
    /// </summary>
    private Routine? _cancelling;

    private IMainBehaviour User => _generalAbilityData.Data.AbilityUser;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Must come before the first use of User, which reads the getter's Data.
        _generalAbilityData.GetDataSet(Main);
        this.Subscribe(
            User,
            (u, h) => u.onTagsChanged += h,
            (u, h) => u.onTagsChanged -= h,
            (RQCancelDisableIfUserHasTag s, IMainBehaviour _, string _) => s.Check()
        );
        // Catches a tag that the victim already carried before the subscription.
        Check();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopRoutine(_cancelling);
        _cancelling = null;
    }

    private void Check()
    {
        if (_cancelling is null && User.HasAnyTag(_enderTags))
            _cancelling = StartRoutine(ClearNextFrame());
    }

    private IEnumerator ClearNextFrame()
    {
        yield return null;
        User.TryGetDataSet<OrdynDisableReceiverDataSet>()?.ActiveDisablePrefab = null;
    }
}
