namespace Engine;

/// <summary>Selects one of several virtual cameras by the bool parameters of the animator on its object.</summary>
public sealed class StateDrivenCamera : Component, IAfterFrameTick
{
    /// <summary>The first choice whose parameter is true wins; one without a parameter always matches.</summary>
    [Serialized]
    private List<CameraChoice> _choices = [];

    private Animator? _animator;

    public Animator? Animator => _animator ??= GetComponent<Animator>();

    public void AfterFrameTick()
    {
        var isChosen = false;
        foreach (var choice in _choices)
        {
            var matches = !isChosen && (choice.When.Length == 0 || Animator?.GetBool(choice.When) == true);
            isChosen |= matches;
            if (choice.Camera is { } camera)
                camera.Enabled = matches;
        }
    }
}

/// <summary>A virtual camera and the animator parameter that selects it.</summary>
public sealed class CameraChoice
{
    /// <summary>The name of a bool parameter of the animator; empty always matches.</summary>
    [Serialized]
    private string _when = "";

    [Serialized]
    private VirtualCamera? _camera;

    public CameraChoice() { }

    public CameraChoice(string when, VirtualCamera camera) => (_when, _camera) = (when, camera);

    public string When => _when;

    public VirtualCamera? Camera => EngineObject.Alive(_camera) ? _camera : null;
}
