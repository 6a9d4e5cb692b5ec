namespace Vantor;

/// <summary>The variables of a locomotion with a linear mixer.</summary>
public sealed class LocomotionActorVBO : VariableBlackboardOverrider
{
    [Serialized]
    public floatCVK LocomotionAnimParamCVK;

    [Serialized]
    public floatCVK LocomotionAnimSpeedCVK;

    [Serialized]
    public LinearMixerTransitionCVK MixerTransitionCVK;

    [Serialized]
    public LinearMixerTransition MixerTransition = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(LocomotionAnimParamCVK, 0f);
        blackboard.SetValueOrCreateNewAndSet(LocomotionAnimSpeedCVK, 0f);
        blackboard.SetValueOrCreateNewAndSet(MixerTransitionCVK, MixerTransition);
    }
}

/// <summary>The variables of a locomotion with a 2D mixer.</summary>
public sealed class Locomotion2DActorVBO : VariableBlackboardOverrider
{
    [Serialized]
    public floatCVK LocomotionAnimParamXCVK;

    [Serialized]
    public floatCVK LocomotionAnimParamYCVK;

    [Serialized]
    public floatCVK LocomotionAnimSpeedCVK;

    [Serialized]
    public MixerTransition2DCVK MixerTransition2DCVK;

    [Serialized]
    public Vector2MixerTransition MixerTransition2D = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(LocomotionAnimParamXCVK, 0f);
        blackboard.SetValueOrCreateNewAndSet(LocomotionAnimParamYCVK, 0f);
        blackboard.SetValueOrCreateNewAndSet(LocomotionAnimSpeedCVK, 0f);
        blackboard.SetValueOrCreateNewAndSet(MixerTransition2DCVK, MixerTransition2D);
    }
}

/// <summary>The variables of a moving actor.</summary>
public sealed class MovementActorVBO : VariableBlackboardOverrider
{
    [Serialized]
    public TransformCVK MoveTransformCVK;

    [Serialized]
    public Transform MoveTransform;

    [Serialized]
    public Vector3CVK DesiredVelocityCVK;

    [Serialized]
    public Vector3CVK GroundNormalCVK;

    [Serialized]
    public Vector3CVK CurrentPhysicsVelocityCVK;

    [Serialized]
    public floatCVK BaseMoveSpeedCVK;

    [Serialized]
    public float BaseMoveSpeed;

    [Serialized]
    public floatCVK CurrentMoveSpeedCVK;

    [Serialized]
    public float CurrentMoveSpeed;

    [Serialized]
    public floatCVK MaxMoveSpeedCVK;

    [Serialized]
    public float MaxMoveSpeed;

    [Serialized]
    public floatCVK MinMoveSpeedCVK;

    [Serialized]
    public float MinMoveSpeed;

    [Serialized]
    public floatCVK GroundFrictionCVK;

    [Serialized]
    public float GroundFriction;

    [Serialized]
    public floatCVK AirFrictionCVK;

    [Serialized]
    public float AirFriction;

    [Serialized]
    public RigidbodyCVK MainRigidbodyCVK;

    [Serialized]
    public Rigidbody MainRigidbody;

    [Serialized]
    public boolCVK IsOnGroundCVK;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(MoveTransformCVK, MoveTransform);
        blackboard.SetValueOrCreateNewAndSet(DesiredVelocityCVK, Vector3.Zero);
        blackboard.SetValueOrCreateNewAndSet(GroundNormalCVK, Vector3.Zero);
        blackboard.SetValueOrCreateNewAndSet(CurrentPhysicsVelocityCVK, Vector3.Zero);
        blackboard.SetValueOrCreateNewAndSet(BaseMoveSpeedCVK, BaseMoveSpeed);
        blackboard.SetValueOrCreateNewAndSet(CurrentMoveSpeedCVK, CurrentMoveSpeed);
        blackboard.SetValueOrCreateNewAndSet(MaxMoveSpeedCVK, MaxMoveSpeed);
        blackboard.SetValueOrCreateNewAndSet(MinMoveSpeedCVK, MinMoveSpeed);
        blackboard.SetValueOrCreateNewAndSet(GroundFrictionCVK, GroundFriction);
        blackboard.SetValueOrCreateNewAndSet(AirFrictionCVK, AirFriction);
        blackboard.SetValueOrCreateNewAndSet(MainRigidbodyCVK, MainRigidbody);
        blackboard.SetValueOrCreateNewAndSet(IsOnGroundCVK, false);
    }
}
