namespace Vantor;

/// <summary>Applies an object's overriders to a blackboard in the hierarchy when this component is created.</summary>
public sealed class HierarchyVBOApplier : Component
{
    /// <summary>Logs no error if the blackboard is missing.</summary>
    [Serialized]
    private bool _markAsOptional;

    /// <summary>
    /// Uses the nearest blackboard on this object or its ancestors instead of <see cref="_vantorBlackboard"/>.
    /// </summary>
    [Serialized]
    private bool _firstInParents;

    [Serialized]
    private BaseVariableBlackboard? _vantorBlackboard;

    [Serialized]
    private SceneObject? _overriderObject;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var blackboard = _firstInParents
            ? GetComponentInParent<IVariableBlackboard>(includeInactive: true)
            : _vantorBlackboard;
        if (!Alive(blackboard) && !_markAsOptional)
            Log.Error("No Blackboard Found! Applier = " + Name, this);
        if (!Alive(blackboard) || blackboard is not BaseVariableBlackboard target)
            return;
        foreach (var overrider in VariableBlackboardOverrider.AllOn(_overriderObject?.Transform))
            overrider.ApplyOverrides(target);
    }
}
