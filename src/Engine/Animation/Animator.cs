namespace Engine;

/// <summary>
/// An animation player driven by a controller's state machine and triggers. It also looks up bones by name.
/// </summary>
public sealed class Animator : AnimationPlayer
{
    /// <summary>The states to play; null for an animator that only stores parameters.</summary>
    [Serialized]
    private AnimatorController? _controller;

    /// <summary>Initial values of the bool parameters; unlisted ones start as false.</summary>
    [Serialized]
    private Dictionary<string, bool> _bools = [];

    private readonly Dictionary<string, float> _floats = [];
    private readonly Dictionary<string, Transform?> _bones = [];
    private readonly Dictionary<string, int> _integers = [];
    private readonly Action _onClipEnded;
    private AnimatorBehaviours? _behaviours;

    public Animator() => _onClipEnded = OnClipEnded;

    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            _controller = value;
            StateName = null;
            _behaviours?.Exit();
            Layers[0].Stop();
        }
    }

    /// <summary>
    /// The current state. Unless one was chosen before, the first animation tick enters the controller's initial state.
    /// </summary>
    public string? StateName { get; private set; }

    /// <summary>
    /// Takes the trigger's transition from the current state. A trigger without a transition is discarded, and false is
    /// returned.
    /// </summary>
    public bool SetTrigger(string trigger)
    {
        if (_behaviours?.TryDefer(trigger) == true)
            return true;
        var state = StateName ?? _controller?.First;
        if (state is null || !_controller!.States[state].On.TryGetValue(trigger, out var next))
            return false;
        Play(next);
        return true;
    }

    /// <summary>
    /// Cancels a trigger set by a state behavior; such triggers are deferred until the next animation tick.
    /// </summary>
    public void ResetTrigger(string trigger) => _behaviours?.Withdraw(trigger);

    /// <summary>Enters a state of the controller by its name.</summary>
    public void Play(string state)
    {
        if (_controller is null || !_controller.States.TryGetValue(state, out var entered))
        {
            Log.Warning($"{Name} has no animator state {state}", this);
            return;
        }
        _behaviours?.Exit();
        StateName = state;
        if (entered.Behaviours.Count > 0)
            (_behaviours ??= new AnimatorBehaviours(this)).Enter(entered);
        if (entered.Clip is not { } clip)
        {
            Layers[0].Stop();
            return;
        }
        var events = Play(clip, entered.Fade, FadeMode.FromStart).Events;
        events.End -= _onClipEnded;
        if (entered.Then.Length > 0)
            events.End += _onClipEnded;
    }

    public void SetBool(string name, bool value) => _bools[name] = value;

    public bool GetBool(string name) => _bools.GetValueOrDefault(name);

    public void SetInteger(string name, int value) => _integers[name] = value;

    public int GetInteger(string name) => _integers.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => _floats[name] = value;

    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    /// <summary>Finds a bone by name, such as "LeftHand"; null if it doesn't exist.</summary>
    public Transform? GetBone(string name)
    {
        if (_bones.TryGetValue(name, out var bone) && (bone is null || Alive(bone)))
            return bone;
        bone = FindBone(Transform, name);
        _bones[name] = bone;
        return bone;
    }

    public override void AnimationTick()
    {
        // A clip that code plays directly takes precedence.
        if (StateName is null && Layers[0].Current is null && _controller?.First is { } initial)
            Play(initial);
        base.AnimationTick();
        _behaviours?.Update();
    }

    public override void Rebind()
    {
        base.Rebind();
        _bones.Clear();
    }

    /// <summary>Ignores the end of a clip that another clip has already replaced.</summary>
    private void OnClipEnded()
    {
        if (StateName is { } name && Layers[0].Current is { NormalizedTime: >= 1 })
            Play(_controller!.States[name].Then);
    }

    internal static Transform? FindBone(Transform node, string name)
    {
        foreach (var child in node.Children)
            if ((child.Name == name ? child : FindBone(child, name)) is { } found)
                return found;
        return null;
    }
}
