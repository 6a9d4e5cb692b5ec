namespace Game;

/// <summary>Turns the character into a ragdoll and throws it away from the last hit.</summary>
public class RagdollDyingState : MonoStateComponent
{
    private const float ThrowLift = 0.7f;

    [Serialized]
    private VarField<TransformCVK, Transform> _middleSpine = new();

    /// <summary>Meters per second added to the spine.</summary>
    [Serialized]
    private float _appliedForce;

    /// <summary>Meters per second with which a lethal hit throws the whole body. An abandoned host just drops.</summary>
    [Serialized]
    private float _throwSpeed;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _middleSpine.Get(VariableBlackboard);
        Main.SetRagdoll(true);
        if (_middleSpine.Value is { } spine)
        {
            var away = MathUtil.Normalized(spine.Position - Main.GetDataSet<HittableDataSet>().LastHitSourcePosition);
            spine.GetComponentInParent<Rigidbody>()?.AddForce(away * _appliedForce, ForceMode.VelocityChange);
            if (_throwSpeed > 0 && RQAttributes.GetHealth(Main).IsMinimum)
                spine
                    .GetComponentInParent<Ragdoll>()
                    ?.Push((MathUtil.Normalized(away with { Y = 0 }) with { Y = ThrowLift }) * _throwSpeed);
        }
        FinishIfNot();
    }
}

/// <summary>The style for a character that is cut down.</summary>
public sealed class SliceDyingState : RagdollDyingState
{
    /// <summary>The effect of the cut, placed at the character's feet.</summary>
    [Serialized]
    private SceneObject? _slicerPrefab;

    protected override void OnBBMainEnter()
    {
        if (Alive(_slicerPrefab))
            GOPool?.Retrieve(_slicerPrefab, Main.MovementTransform.Position, Quaternion.Identity);
        base.OnBBMainEnter();
    }
}
