namespace Game;

/// <summary>The character goes limp and is thrown away from the last hit.</summary>
public class RagdollDyingState : MonoStateComponent
{
    [Serialized]
    private VarField<TransformCVK, Transform> _middleSpine = new();

    /// <summary>Meters per second added to the spine.</summary>
    [Serialized]
    private float _appliedForce;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _middleSpine.Get(VariableBlackboard);
        Main.SetRagdoll(true);
        if (_middleSpine.Value is { } spine)
        {
            var away = MathUtil.Normalized(spine.Position - Main.GetDataSet<HittableDataSet>().LastHitSourcePosition);
            spine.GetComponentInParent<Rigidbody>()?.AddForce(away * _appliedForce, ForceMode.VelocityChange);
        }
        FinishIfNot();
    }
}

/// <summary>The style for deaths by a blade.</summary>
public sealed class SliceDyingState : RagdollDyingState;
