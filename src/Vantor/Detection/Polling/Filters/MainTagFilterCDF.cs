namespace Vantor;

/// <summary>Accepts detections whose main has all the listed tags.</summary>
public sealed class MainTagFilterCDF : ContinuousDetectionFilter
{
    [Serialized]
    private List<GenericKey> _mustSubsetKeys = [];

    public override bool Filter(DetectionComponent component, DetectionArgs args) =>
        Alive(args.OtherMain) && args.OtherMain.HasAllTags(_mustSubsetKeys);
}
