namespace Engine;

/// <summary>
/// An animator's states and the triggers that switch between them. The first state is the initial one.
/// </summary>
public sealed class AnimatorController : DataAsset, IValidatedContent
{
    /// <summary>By name.</summary>
    [Serialized]
    private Dictionary<string, AnimatorState> _states = [];

    public IReadOnlyDictionary<string, AnimatorState> States => _states;

    /// <summary>The name of the initial state; null if there are no states.</summary>
    public string? First => _states.Keys.FirstOrDefault();

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        from state in _states.Values
        from next in state.On.Append(new("then", state.Then))
        where !string.IsNullOrEmpty(next.Value) && !_states.ContainsKey(next.Value)
        select new ContentError($"there is no state {next.Value}", next.Key, next.Value);
}

/// <summary>
/// An animator state. It plays its clip, once or looping, until a trigger fires or its follow-up state begins.
/// </summary>
public sealed class AnimatorState
{
    [Serialized, Word("clip")]
    private AnimationClip? _clip;

    /// <summary>Maps triggers to next states.</summary>
    [Serialized, Word("on")]
    private Dictionary<string, string> _on = [];

    /// <summary>Cross-fade duration in seconds.</summary>
    [Serialized, Word("fade")]
    private float _fade = 0.1f;

    /// <summary>The state to enter when the clip ends; empty to stay.</summary>
    [Serialized, Word("then")]
    private string _then = "";

    [Serialized, Word("behaviours")]
    private List<AnimatorStateBehaviour> _behaviours = [];

    public AnimationClip? Clip => _clip;

    /// <summary>The clip's length in seconds; 0 without a clip.</summary>
    public float Length => _clip?.Length ?? 0;

    internal List<AnimatorStateBehaviour> Behaviours => _behaviours;

    /// <summary>Maps triggers to next states.</summary>
    public IReadOnlyDictionary<string, string> On => _on;

    public float Fade => _fade;

    /// <summary>The state that follows once the clip has ended; empty to stay.</summary>
    public string Then => _then;
}
