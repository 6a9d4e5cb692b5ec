/*
 * Defines typed blackboard keys for inverse-kinematics objects, and overriders that put such
 * objects on a blackboard. Each overrider is handed the blackboard in ApplyOverrides and writes
 * its serialized values there; IKVBO does so itself, while the others leave it to their variable
 * fields.
 */
namespace Vantor;

public sealed class IKCVK : CustomVariableKey<IK>;

public sealed class AimIKCVK : CustomVariableKey<AimIK>;

public sealed class GrounderCVK : CustomVariableKey<Grounder>;

public sealed class IKDataBaseCVK : CustomVariableKey<IKDataBase>;

public sealed class IKBehaviourCVK : CustomVariableKey<IKBehaviour>;

public sealed class IKVBO : VariableBlackboardOverrider
{
    [Serialized]
    public IKCVK IKCVK;

    [Serialized]
    public IK IK;

    /// <summary>
    /// Writes the pair directly, so key and object are two separate fields to assign.
    /// </summary>
    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        blackboard.SetValueOrCreateNewAndSet(IKCVK, IK);
}

public sealed class GrounderVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<GrounderCVK, Grounder> _grounder = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _grounder.InstallVariableTo(blackboard);
}

public sealed class IKBaseHandlingDataListVBO : VariableBlackboardOverrider
{
    [Serialized]
    private List<VariableCreateField<IKDataBaseCVK, IKDataBase>> _list = [];

    /// <summary>
    /// Installs in list order; an empty list leaves the blackboard as it was.
    /// </summary>
    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var field in _list)
            field.InstallVariableTo(blackboard);
    }
}

public class IKDataVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateFieldSerRef<IKDataBaseCVK, IKDataBase> _data = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _data.InstallVariableTo(blackboard);
}

/// <summary>
/// Adds nothing to its base, so it installs an IKDataBase, not an IKBehaviour.
/// </summary>
public sealed class IKBehaviourVBO : IKDataVBO;
