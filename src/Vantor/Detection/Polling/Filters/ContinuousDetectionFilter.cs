namespace Vantor;

/// <summary>Decides at every poll whether a potential detection counts. Detectors share filters, so they keep no state for any one.</summary>
public abstract class ContinuousDetectionFilter : DataAsset
{
    public abstract bool Filter(DetectionComponent component, DetectionArgs args);
}
