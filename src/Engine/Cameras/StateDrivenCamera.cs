namespace Engine;

/// <summary>Chooses one of several virtual cameras by the values of the animator beside it.</summary>
public sealed class StateDrivenCamera : Component, IAfterFrameTick
{
    /// <summary>The first whose value is set is chosen; one without a value always fits.</summary>
    [Serialized]
    private List<CameraChoice> _choices = [];

    private Animator? _animator;

    public Animator? Animator => _animator ??= GetComponent<Animator>();

    public void AfterFrameTick()
    {
        var isChosen = false;
        foreach (var choice in _choices)
        {
            var fits = !isChosen && (choice.When.Length == 0 || Animator?.GetBool(choice.When) == true);
            isChosen |= fits;
            if (choice.Camera is { } camera)
                camera.Enabled = fits;
        }
    }
}

/// <summary>A virtual camera and the animator's truth value that calls for it.</summary>
public sealed class CameraChoice
{
    [Serialized]
    private string _when = "";

    [Serialized]
    private VirtualCamera? _camera;

    public CameraChoice() { }

    public CameraChoice(string when, VirtualCamera camera) => (_when, _camera) = (when, camera);

    public string When => _when;

    public VirtualCamera? Camera => EngineObject.Alive(_camera) ? _camera : null;
}
