namespace Vantor;

/// <summary>Replaces the contents of a list variable in place with the configured objects, then finishes.</summary>
public sealed class OnEnterSetLayerSceneObjectListState : MonoStateComponent
{
    [Serialized]
    private VariableField<IListSceneObjectCVK, IList<SceneObject>> _list = new();

    [Serialized]
    private List<SceneObject> _sceneObjects = [];

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _list.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var list = _list.Value!;
        while (list.Count > _sceneObjects.Count)
            list.RemoveAt(list.Count - 1);
        for (var i = 0; i < _sceneObjects.Count; i++)
            if (i < list.Count)
                list[i] = _sceneObjects[i];
            else
                list.Add(_sceneObjects[i]);
        FinishIfNot();
    }
}

/// <summary>Adds its main to a list or removes it.</summary>
public sealed class OnEnterAddRemoveFromSignalingList : MonoStateComponent
{
    [Serialized]
    private VarField<SignalingListIMainBehaviourCVK, SignalingList<IMainBehaviour, MainBehaviour>> _list = new();

    /// <summary>Removes from the list instead of adding to it.</summary>
    [Serialized]
    private bool _isRemove;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _list.Get(VariableBlackboard);
        if (_isRemove)
            _list.Value.Remove(Main);
        else
            _list.Value.Add(Main);
    }
}

/// <summary>Removes its actor from a list, then finishes.</summary>
public sealed class OnEnterRemoveActorFromListState : MonoStateComponent
{
    [Serialized]
    private VariableField<ListActorCVK, List<Actor>> _actorList = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _actorList.Get(VariableBlackboard);
        _actorList.Value!.Remove((Actor as Actor)!);
        FinishIfNot();
    }
}
