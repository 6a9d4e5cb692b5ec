namespace Engine;

/// <summary>The states of an animator and the triggers that lead from one to the next. The first state is where it starts.</summary>
public sealed class AnimatorController : DataAsset
{
    [Serialized]
    private Dictionary<string, AnimatorState> _states = [];

    public IReadOnlyDictionary<string, AnimatorState> States => _states;

    /// <summary>The name of the state to start in; none without states.</summary>
    public string? First => _states.Keys.FirstOrDefault();
}

/// <summary>One state of an animator: plays its clip once, or round and round, and stays until a trigger leads on or another state follows.</summary>
public sealed class AnimatorState
{
    [Serialized, Word("clip")]
    private AnimationClip? _clip;

    [Serialized, Word("on")]
    private Dictionary<string, string> _on = [];

    [Serialized, Word("fade")]
    private float _fade = 0.1f;

    [Serialized, Word("then")]
    private string _then = "";

    [Serialized, Word("behaviours")]
    private List<AnimatorStateBehaviour> _behaviours = [];

    public AnimationClip? Clip => _clip;

    /// <summary>Seconds of one pass of the clip; 0 without one.</summary>
    public float Length => _clip?.Length ?? 0;

    internal List<AnimatorStateBehaviour> Behaviours => _behaviours;

    /// <summary>Trigger to next state.</summary>
    public IReadOnlyDictionary<string, string> On => _on;

    public float Fade => _fade;

    /// <summary>The state that follows once the clip has ended; empty to stay.</summary>
    public string Then => _then;
}
