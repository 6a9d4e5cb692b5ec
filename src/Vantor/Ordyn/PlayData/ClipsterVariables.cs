namespace Vantor;

public sealed class ClipsterComponentCVK : CustomVariableKey<AnimationPlayer>;

public sealed class ClipsterLayerPlayerStateCVK : CustomVariableKey<ClipsterLayerPlayerState>;

public sealed class ClipsterPlayDataCVK : CustomVariableKey<ClipsterPlayData>;

public sealed class ClipsterTransitionAssetCVK : CustomVariableKey<TransitionAsset>;

public sealed class ClipTransitionCVK : CustomVariableKey<ClipTransition>;

public sealed class LinearMixerTransitionCVK : CustomVariableKey<LinearMixerTransition>;

public sealed class MixerTransition2DCVK : CustomVariableKey<Vector2MixerTransition>;

public sealed class AnimationEventWindowCVK : CustomVariableKey<AnimationEventWindow>;

public sealed class ClipsterComponentVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ClipsterComponentCVK, AnimationPlayer> _clipster = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _clipster.InstallVariableTo(blackboard);
}

public sealed class ClipsterLayerPlayerStateVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _playerState = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        _playerState.InstallVariableTo(blackboard);
}

/// <summary>Installs a new play data instance for each setup.</summary>
public sealed class ClipsterPlayDataVBOList : VariableBlackboardOverrider
{
    [Serialized]
    private List<Info> _setupList = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var info in _setupList)
            blackboard.Install(info.Key, info.Setup.CreatePlayDataInstance());
    }

    public record struct Info
    {
        [Serialized]
        public ClipsterPlayDataCVK? Key;

        [Serialized]
        public ClipsterPlayDataSetup Setup;
    }
}

public sealed class ClipsterTransitionVBO : GenericSingularVBO<ClipsterTransitionAssetCVK, TransitionAsset>;

public sealed class ClipTransitionVBO : GenericSingularVBO<ClipTransitionCVK, ClipTransition>;

public sealed class ClipTransitionVBOList : VarListVBO<ClipTransitionCVK, ClipTransition>;

public sealed class LinearMixerTransitionVBO : GenericSingularVBO<LinearMixerTransitionCVK, LinearMixerTransition>;

public sealed class MixerTransition2DVBO : GenericSingularVBO<MixerTransition2DCVK, Vector2MixerTransition>;

public sealed class AnimationEventWindowVBOList : VariableBlackboardOverrider
{
    [Serialized]
    private List<VariableCreateField<AnimationEventWindowCVK, AnimationEventWindow>> _variables = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var field in _variables)
            field.InstallVariableTo(blackboard);
    }
}
