/*
 * Three independent overriders describe characters as serialized fields, each pairing a variable
 * key type with a value type. A call to ApplyOverrides hands the given blackboard to the fields
 * one after another, and each field installs its own variable there. The classes do not call one
 * another, and both humanoid ones carry a height and a clipster layer player.
 */
namespace Game;

/// <summary>Publishes the parts of a humanoid character on its blackboard.</summary>
public sealed class BaseHumanoidCharacterVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<floatCVK, float> _height = new();

    [Serialized]
    private VariableCreateField<TransformCVK, Transform> _facingDefiner = new();

    [Serialized]
    private VariableCreateField<AnimatorMotionCVK, AnimatorMotion> _animatorMotion = new();

    [Serialized]
    private VariableCreateField<ClipsterComponentCVK, AnimationPlayer> _clipster = new();

    [Serialized]
    private VariableCreateField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _clipsterLayerPlayer = new();

    [Serialized]
    private VariableCreateField<RigidbodyCVK, Rigidbody> _rigidbody = new();

    /// <summary>
    /// Shares its key and value types with _rigidbody, so the compiler cannot catch the two being
    /// swapped.
    /// </summary>
    [Serialized]
    private VariableCreateField<RigidbodyCVK, Rigidbody> _chestRigidbody = new();

    [Serialized]
    private VariableCreateFieldList<ListSkinnedMeshRendererCVK, SkinnedMeshRenderer> _skinnedMeshRenderers = new();

    [Serialized]
    private VariableCreateFieldList<ListCharacterBodyPartCVK, CharacterBodyPart> _characterBodyParts = new();

    [Serialized]
    private VariableCreateField<ColliderCVK, Collider> _controllerCollider = new();

    /// <summary>
    /// The setter replaces the whole field, not just the renderers in it, and installs nothing
    /// itself. A replacement reaches a blackboard only through a later ApplyOverrides.
    /// </summary>
    public VariableCreateFieldList<ListSkinnedMeshRendererCVK, SkinnedMeshRenderer> SkinnedMeshRenderers
    {
        get => _skinnedMeshRenderers;
        set => _skinnedMeshRenderers = value;
    }

    /// <summary>
    /// Fields are installed by hand, so a new field needs its own line here; without it, the field
    /// is serialized but never reaches the blackboard.
    /// </summary>
    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _height.InstallVariableTo(blackboard);
        _facingDefiner.InstallVariableTo(blackboard);
        _animatorMotion.InstallVariableTo(blackboard);
        _clipster.InstallVariableTo(blackboard);
        _characterBodyParts.InstallVariableTo(blackboard);
        _clipsterLayerPlayer.InstallVariableTo(blackboard);
        _rigidbody.InstallVariableTo(blackboard);
        _chestRigidbody.InstallVariableTo(blackboard);
        _skinnedMeshRenderers.InstallVariableTo(blackboard);
        _controllerCollider.InstallVariableTo(blackboard);
    }
}

public sealed class BaseHumanoidCharacterAutomatedExtraVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<floatCVK, float> _height = new();

    [Serialized]
    private VariableCreateField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _clipsterLayerPlayer = new();

    /// <summary>
    /// Has the same types as _clipsterLayerPlayer and is installed after it.
    /// </summary>
    [Serialized]
    private VariableCreateField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _upperBodyLayerPlayer = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _height.InstallVariableTo(blackboard);
        _clipsterLayerPlayer.InstallVariableTo(blackboard);
        _upperBodyLayerPlayer.InstallVariableTo(blackboard);
    }
}

public sealed class SimpleTargeterCharacterVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ActorCVK, Actor> _mainTargetActor = new();

    /// <summary>
    /// A variable of its own: this class does not derive it from _mainTargetActor.
    /// </summary>
    [Serialized]
    private VariableCreateField<boolCVK, bool> _hasMainTargetActor = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _mainTargetActor.InstallVariableTo(blackboard);
        _hasMainTargetActor.InstallVariableTo(blackboard);
    }
}
