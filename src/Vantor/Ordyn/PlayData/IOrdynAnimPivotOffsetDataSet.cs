using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Offsets a character's pivots, such as its weapon mount, for the duration of one animation.</summary>
public interface IOrdynAnimPivotOffsetDataSet : IMBDataSet
{
    bool TryGetAnimPlayOffset(ClipsterPlayData playData, TransformCVK pivot, out PivotOffsetData data);

    bool TryGetAnimPlayOffsetDictionary(
        ClipsterPlayData playData,
        [NotNullWhen(true)] out Dictionary<TransformCVK, PivotOffsetData>? offsetDictionary
    );

    /// <summary>Applies the animation's pivot offsets and stores the previous poses.</summary>
    void HandleAnimPlayPivotOffsets(ClipsterPlayData playData);

    /// <summary>Restores the stored poses.</summary>
    void SetPreviousPivotOffsets();
}

public record struct PivotOffsetData
{
    [Serialized]
    public Vector3 LocalPositionOffset;

    [Serialized]
    public Quaternion LocalRotationOffset;
}

public record struct PivotOffsetSetup
{
    [Serialized]
    public TransformCVK PivotCVK;

    [Serialized]
    public PivotOffsetData OffsetData;
}
