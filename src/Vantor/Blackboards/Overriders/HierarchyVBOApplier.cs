namespace Vantor;

/// <summary>Applies the overriders of an object to a blackboard of the hierarchy when it is created.</summary>
public sealed class HierarchyVBOApplier : Component
{
    /// <summary>A missing blackboard is no mistake.</summary>
    [Serialized]
    private bool _markAsOptional;

    /// <summary>Takes the closest blackboard on this object or above it in place of the authored one.</summary>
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
