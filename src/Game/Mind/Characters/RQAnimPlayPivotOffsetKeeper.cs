namespace Game;

/// <summary>Pivot poses that apply while certain animations play.</summary>
public sealed class RQAnimPlayPivotOffsetKeeper : Component
{
    [Serialized]
    private List<AnimPlayOffsetSetup> _offsetSetups = [];

    /// <summary>By the animation's key; the first pose authored for a pivot counts.</summary>
    public Dictionary<string, Dictionary<TransformCVK, PivotOffsetData>> CreateOffsetDictionary()
    {
        var offsets = new Dictionary<string, Dictionary<TransformCVK, PivotOffsetData>>();
        foreach (var setup in _offsetSetups)
        {
            if (!offsets.TryGetValue(setup.AnimPlayDataKey, out var ofAnimation))
                offsets[setup.AnimPlayDataKey] = ofAnimation = [];
            foreach (var offset in setup.PivotOffsetList)
                ofAnimation.TryAdd(offset.PivotCVK, offset.OffsetData);
        }
        return offsets;
    }

    public record struct AnimPlayOffsetSetup
    {
        [Serialized]
        public string AnimPlayDataKey;

        [Serialized]
        public List<PivotOffsetSetup> PivotOffsetList;
    }
}
