/*
 * Runs each living target against the same blackboard in order. Subclasses supply the targets,
 * from an authored list or from the components beside another transform, and a flag held during
 * the run detects re-entry.
 */
namespace Vantor;

/// <summary>Applies other overriders. A cycle is logged and broken.</summary>
public abstract class ForwardingOverrider : VariableBlackboardOverrider
{
    private bool _isApplying;

    protected abstract IReadOnlyList<VariableBlackboardOverrider> Targets { get; }

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Reached when a target leads back here: if A lists B and B lists A, A's inner call
        // returns and B continues.
        if (_isApplying)
        {
            Log.Error($"{this} applies itself recursively", this);
            return;
        }
        _isApplying = true;
        try
        {
            foreach (var overrider in Targets)
            {
                if (Alive(overrider))
                    overrider.ApplyOverrides(blackboard);
            }
        }
        finally
        {
            // Resets even when a target throws; otherwise every later call would be rejected as
            // recursive.
            _isApplying = false;
        }
    }
}

public sealed class VBOList : ForwardingOverrider
{
    [Serialized]
    public List<VariableBlackboardOverrider> Overriders = [];

    protected override IReadOnlyList<VariableBlackboardOverrider> Targets => Overriders;
}

/// <summary>Applies the overriders of another object.</summary>
public sealed class RedirectedVariableBlackboardOverrider : ForwardingOverrider
{
    [Serialized]
    private Transform? _redirectionTransform;

    public Transform? RedirectionTransform
    {
        get => _redirectionTransform;
        set => _redirectionTransform = value;
    }

    protected override IReadOnlyList<VariableBlackboardOverrider> Targets => AllOn(_redirectionTransform);
}
