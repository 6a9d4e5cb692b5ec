namespace Engine;

/// <summary>Add it to a camera to send clicks that miss the UI to the scene object under the pointer.</summary>
public sealed class SceneClicks : Component, IFrameTick
{
    private readonly PointerEvent _click = new();
    private Camera? _camera;

    public void FrameTick()
    {
        if (!Input.WasPressed(MouseButton.Left) || Pointers.IsOverUi)
            return;
        _camera ??= GetComponent<Camera>();
        if (_camera is null)
            return;
        var ray = _camera.ScreenPointToRay(Input.MousePosition);
        if (!Physics.Raycast(ray.Origin, ray.Direction, out var hit, triggers: true) || hit.Collider is null)
            return;
        _click.Position = _click.PressPosition = Input.MousePosition;
        if (hit.Collider.SceneObject.GetComponentInParent<IPointerClick>() is { } target)
            target.PointerClick(_click);
    }
}
