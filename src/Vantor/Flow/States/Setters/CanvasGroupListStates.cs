namespace Vantor;

/// <summary>Applies the enabled overrides to a list of canvas groups.</summary>
public abstract class CanvasGroupListState : MonoStateComponent
{
    [Serialized]
    private List<CanvasGroup> _canvasGroups = [];

    [Serialized]
    private ChangeableArgument<bool> _isInteractable;

    [Serialized]
    private ChangeableArgument<float> _alpha;

    [Serialized]
    private ChangeableArgument<bool> _blocksRaycast;

    protected void ApplyToAll()
    {
        foreach (var group in _canvasGroups)
            Apply(group);
    }

    protected virtual void Apply(CanvasGroup group)
    {
        group.Interactable = _isInteractable.Get(group.Interactable);
        group.Alpha = _alpha.Get(group.Alpha);
        group.BlocksRaycasts = _blocksRaycast.Get(group.BlocksRaycasts);
    }
}

public sealed class OnEnterSetValuesCanvasGroupList : CanvasGroupListState
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        ApplyToAll();
    }
}

/// <summary>Applies the overrides whenever its channel is raised.</summary>
public sealed class OnEventSetValuesCanvasGroupList : CanvasGroupListState
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private VarFieldList<CanvasGroupCVK, CanvasGroup> _canvasGroupList = new();

    [Serialized]
    private ChangeableArgument<bool> _ignoreParentGroups;

    private readonly Action _onRaised;

    public OnEventSetValuesCanvasGroupList() => _onRaised = OnRaised;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _canvasGroupList.Get(VariableBlackboard);
        _event.Register(_onRaised);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _event.Unregister(_onRaised);
    }

    protected override void Apply(CanvasGroup group)
    {
        base.Apply(group);
        group.IgnoreParentGroups = _ignoreParentGroups.Get(group.IgnoreParentGroups);
    }

    private void OnRaised()
    {
        ApplyToAll();
        foreach (var field in _canvasGroupList.List)
            Apply(field.Value);
    }
}
