namespace Vantor;

/// <summary>Detects the colliders that the rays of a view cone hit in the previous frame.</summary>
public sealed class VisualFieldOfViewDetection : DetectionComponent
{
    [Serialized]
    private VisualFieldOfView _visualFieldOfView;

    /// <summary>The cone begins and stops with the detector.</summary>
    [Serialized]
    private bool _controlVisualFieldOfViewStartAndStops = true;

    protected override void OnBegin()
    {
        _visualFieldOfView.KeepHashSetOfObstacles = true;
        if (_controlVisualFieldOfViewStartAndStops)
            _visualFieldOfView.BeginIfNot();
        base.OnBegin();
    }

    protected override void OnStop()
    {
        base.OnStop();
        if (_controlVisualFieldOfViewStartAndStops)
            _visualFieldOfView.StopIfNot();
    }

    protected override void OnRequirePotentialDetected() =>
        SetPotentialDetected(_visualFieldOfView.DetectedObstacleColliders);
}
