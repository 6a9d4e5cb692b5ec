namespace Game;

/// <summary>
/// Keeps a screen marker over a world object, or at the edge of the visible area while the object is out of view.
/// </summary>
public sealed class ShowMarkerOnUIState : MonoStateComponent
{
    [Serialized]
    private VarField<TransformCVK, Transform> _transfromToShowMarkerOn = new();

    [Serialized]
    private VarField<TransformCVK, Transform> _markerTransform = new();

    [Serialized]
    private VarField<ImageCVK, Image> _markerInUI = new();

    [Serialized]
    private VarField<SpriteCVK, Sprite> _outsideOfScreenSprite = new();

    [Serialized]
    private VarField<SpriteCVK, Sprite> _insideOfScreenSprite = new();

    /// <summary>The margin to the screen's edges, in pixels.</summary>
    [Serialized]
    private VarField<Vector2CVK, Vector2> _screenOffset = new();

    /// <summary>Show the marker while the object is inside the margin.</summary>
    [Serialized]
    private bool _showIfInsideOffScreen;

    /// <summary>Show the marker while the object is outside the margin.</summary>
    [Serialized]
    private bool _showIfOutsideOffScreen;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _transfromToShowMarkerOn.Get(VariableBlackboard);
        _markerTransform.Get(VariableBlackboard);
        _markerInUI.Get(VariableBlackboard);
        _outsideOfScreenSprite.Get(VariableBlackboard);
        _insideOfScreenSprite.Get(VariableBlackboard);
        _screenOffset.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnUpdate(s => s.PositionMarker());
    }

    private void PositionMarker()
    {
        if (Camera.Main is not { } camera || !Alive(_transfromToShowMarkerOn.Value))
            return;
        var point = Project(camera, _transfromToShowMarkerOn.Value.Position);
        // Read each frame, because a window can be resized.
        var (min, max) = (_screenOffset.Value, Screen.Size - _screenOffset.Value);
        var isInside =
            point.X > min.X
            && point.X < max.X
            && point.Y > min.Y
            && point.Y < max.Y
            && !HudCover.Hides(point, OffScreenPointer.ViewMargin);
        var isShown = isInside ? _showIfInsideOffScreen : _showIfOutsideOffScreen;
        _markerInUI.Value.SceneObject.SetActive(isShown);
        if (!isShown)
            return;
        _markerInUI.Value.Sprite = (isInside ? _insideOfScreenSprite : _outsideOfScreenSprite).Value;
        var position = Vector2.Min(Vector2.Max(point, min), max);
        var marker = _markerTransform.Value;
        marker.Position = new Vector3(isInside ? position : HudCover.Avoid(position, marker), 0);
    }

    /// <summary>
    /// A point behind the camera would be mirrored, so it is moved below the screen, on the correct side.
    /// </summary>
    private static Vector2 Project(Camera camera, Vector3 position)
    {
        var point = camera.WorldToScreenPoint(position);
        return point.Z > 0 ? new Vector2(point.X, point.Y) : new Vector2(Screen.Width - point.X, -1);
    }
}
