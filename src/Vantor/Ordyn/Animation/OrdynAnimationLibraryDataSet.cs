/*
 * Resolves an animation ID to a transition, and the transition to its state, through two
 * dictionaries taken from a pool on initialization and returned on removal. Use the lookups and
 * InsertState only between those two calls. InsertState writes both maps together, which is why
 * the lookups may index the second one without checking for the key.
 */
namespace Vantor;

/// <summary>A main's transitions and their playing states, by animation ID.</summary>
public sealed class OrdynAnimationLibraryDataSet : MBDataSet<OrdynAnimationLibraryDataSet>
{
    /// <summary>Copy the play data from the setup instead of using the one authored here.</summary>
    [Serialized]
    private bool _useAsset = true;

    [Serialized]
    private ClipsterPlayDataSetup? _playDataSetup;

    [Serialized]
    private ClipsterPlayData? _playData;

    private Dictionary<string, AnimationTransition> _animationDictionary;
    /// <summary>
    /// Keyed by transition, so two IDs with the same transition share one state, and the later
    /// insert replaces it for both.
    /// </summary>
    private Dictionary<AnimationTransition, AnimationState?> _animationStateDictionary;

    public ClipsterPlayData? PlayData => _playData;

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        _animationDictionary = VDictionaryPool<string, AnimationTransition>.Get();
        _animationStateDictionary = VDictionaryPool<AnimationTransition, AnimationState?>.Get();
        // With the asset in use, the setup must be assigned, and its new instance replaces any
        // play data authored here.
        if (_useAsset)
            _playData = _playDataSetup!.CreatePlayDataInstance();
    }

    protected override void OnRemoveData(IMainBehaviour main)
    {
        base.OnRemoveData(main);
        VPoolUtility.ReturnDictionary(ref _animationDictionary!);
        VPoolUtility.ReturnDictionary(ref _animationStateDictionary!);
    }

    /// <summary>
    /// A null state records the transition alone: ContainsState then returns false and
    /// SetStateParameter logs an error. Inserting an ID again replaces its transition.
    /// </summary>
    public void InsertState(string animationID, AnimationTransition transition, AnimationState? state)
    {
        _animationDictionary[animationID] = transition;
        _animationStateDictionary[transition] = state;
    }

    public bool ContainsState(string animationID) =>
        _animationDictionary.TryGetValue(animationID, out var transition)
        && _animationStateDictionary[transition] is not null;

    /// <summary>
    /// An unknown ID or a missing state is logged in any case, a state of another type only if
    /// requireParamType is true. T must be the mixer's exact type: passing 1 infers int and misses
    /// a MixerState of float, while 1f reaches it.
    /// </summary>
    public void SetStateParameter<T>(string animationID, T param, bool requireParamType)
    {
        if (!_animationDictionary.TryGetValue(animationID, out var transition))
            Log.Error($"{Main.Name} animation library doesn't contain Transition with {animationID} id", Main);
        else if (_animationStateDictionary[transition] is not { } state)
            Log.Error(
                $"{Main.Name} animation library doesn't contain State for transition with animation id {animationID}",
                Main
            );
        else if (state is MixerState<T> mixer)
            mixer.Parameter = param;
        else if (requireParamType)
            Log.Error(
                $"{Main.Name} library contains Transition and State for {animationID} but returned state type is not "
                    + "matching with param type, if this is not a required operation set requireParamType to false",
                Main
            );
    }
}
