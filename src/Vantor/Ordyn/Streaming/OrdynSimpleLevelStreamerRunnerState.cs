namespace Vantor;

/// <summary>Sets the range flags of the streamables that enter and leave the streamer's triggers. Its exit leaves the flags as they are.</summary>
public sealed class OrdynSimpleLevelStreamerRunnerState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynSimpleLevelStreamerDataSet> _streamerData = new();

    public OrdynSimpleLevelStreamerDataSet StreamerData => _streamerData.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var data = _streamerData.GetDataSet(Main);
        data.SetDetectorsActive(true);
        this.SubscribeColliders(
            data.FarRangeDetector,
            (s, other) => Track(other, s.StreamerData.FarRangeElements, true)?.IsInsideFarRange = true,
            (s, other) => Track(other, s.StreamerData.FarRangeElements, false)?.IsInsideFarRange = false
        );
        this.SubscribeColliders(
            data.MidRangeDetector,
            (s, other) => Track(other, s.StreamerData.MidRangeElements, true)?.IsInsideMidRange = true,
            (s, other) => Track(other, s.StreamerData.MidRangeElements, false)?.IsInsideMidRange = false
        );
        this.SubscribeColliders(
            data.CloseRangeDetector,
            (s, other) => Track(other, s.StreamerData.CloseRangeElements, true)?.IsInsideCloseRange = true,
            (s, other) => Track(other, s.StreamerData.CloseRangeElements, false)?.IsInsideCloseRange = false
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StreamerData.SetDetectorsActive(false);
    }

    /// <summary>
    /// Adds or removes the collider's owner and returns its data; null if the owner is not streamable.
    /// </summary>
    private static OrdynSimpleLevelStreamableDataSet? Track(
        Collider other,
        List<IMainBehaviour> elements,
        bool isInside
    )
    {
        if (
            !other.GetFinalPointedColliderOwner(out var owner, out _)
            || owner.TryGetDataSet<OrdynSimpleLevelStreamableDataSet>() is not { } streamable
        )
            return null;
        if (isInside)
            elements.Add(owner);
        else
            elements.Remove(owner);
        return streamable;
    }
}
