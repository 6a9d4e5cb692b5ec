/*
 * Polls one detector each frame and updates the lamp and sign only when the reading differs from
 * the last one shown. Reading maps each supported detector type to an integer and throws for a
 * type it doesn't know, so a new kind of detector needs its own case there. The lamp's and sign's
 * initial look is captured on creation and serves as the unlit state and the caption.
 */
namespace Game;

/// <summary>Lights a block while a detector of any kind detects something, and shows the reading on a sign.</summary>
public sealed class DetectorLamp : Component, IFrameTick
{
    [Serialized]
    private Component _detector;

    [Serialized]
    private Block _lamp;

    [Serialized]
    private Text _text;

    [Serialized]
    private Color _litColor = Color.Parse("#FF8A3D");

    private Color _darkColor;
    private string _caption = "";
    /// <summary>
    /// No count is -1, so the first frame always writes the lamp and sign, even for a reading of 0.
    /// </summary>
    private int _shown = -1;

    /// <summary>The number of detected objects, or a percentage for gradual detection.</summary>
    public int Reading =>
        _detector switch
        {
            TriggerDetectorList list => list.DetectedObjects.Count,
            ActorDetector detector => detector.DetectedActors.Count,
            IActorDetector detector => detector.DetectedActors.Count,
            TriggerMainDetectionState state => state.DetectionDictionary.Count,
            ZoneTriggerMainDetectionState state => state.DetectionDictionary.Count,
            CollisionMainDetectionState state => state.DetectionDictionary.Count,
            DetectionComponent detector => detector.ConfirmedSingularDetected.Count,
            RaycastDetectorState state => state.DetectedObjects.Count,
            GroundDetectionState state => state.LatestArg.IsHittingGround ? 1 : 0,
            GrowingSuspicionState state => (int)(state.Highest * 100),
            _ => throw new InvalidOperationException($"{_detector} is not a detector."),
        };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        (_darkColor, _caption) = (_lamp.Color, _text.Value);
    }

    void IFrameTick.FrameTick()
    {
        if (Reading == _shown)
            return;
        _shown = Reading;
        var isGradual = _detector is GrowingSuspicionState;
        // A gradual reading of 45 blends 45% of the way to the lit color; a count of 3 is capped
        // at 1, so any detection lights the lamp fully.
        _lamp.Color = Color.Lerp(_darkColor, _litColor, isGradual ? _shown / 100f : Math.Min(_shown, 1));
        _text.Value = $"{_caption}: {_shown}{(isGradual ? "%" : "")}";
    }
}
