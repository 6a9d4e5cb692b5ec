using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Moves parts of a character, such as where its weapon hangs, for the length of one animation.</summary>
public interface IOrdynAnimPivotOffsetDataSet : IMBDataSet
{
    bool TryGetAnimPlayOffset(ClipsterPlayData playData, TransformCVK pivot, out PivotOffsetData data);

    bool TryGetAnimPlayOffsetDictionary(
        ClipsterPlayData playData,
        [NotNullWhen(true)] out Dictionary<TransformCVK, PivotOffsetData>? offsetDictionary
    );

    /// <summary>Moves all parts that the animation wants moved, and remembers where they were.</summary>
    void HandleAnimPlayPivotOffsets(ClipsterPlayData playData);

    /// <summary>Puts all moved parts back.</summary>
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
