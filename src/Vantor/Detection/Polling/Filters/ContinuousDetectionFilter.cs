namespace Vantor;

/// <summary>
/// Decides on every poll whether a potential detection is accepted. Filters are shared, so they keep no per-detector
/// state.
/// </summary>
public abstract class ContinuousDetectionFilter : DataAsset
{
    public abstract bool Filter(DetectionComponent component, DetectionArgs args);
}
