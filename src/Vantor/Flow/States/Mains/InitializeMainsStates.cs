namespace Vantor;

/// <summary>Initializes the mains on the objects that variables name, and finishes.</summary>
public sealed class InitializeMainsState : MonoStateComponent
{
    [Serialized]
    private List<VariableField<SceneObjectCVK, SceneObject>> _sceneObjectVariablesWithMain = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var field in _sceneObjectVariablesWithMain)
        {
            field.Get(VariableBlackboard);
            field.Value!.InitializeMainLike(Main);
        }
        FinishIfNot();
    }
}

/// <summary>As above for the objects of one list; templates in it are left alone.</summary>
public sealed class InitializeMainsOnListState : MonoStateComponent
{
    [Serialized]
    private VariableField<IListSceneObjectCVK, IList<SceneObject>> _sceneObjectsWithMain = new();

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _sceneObjectsWithMain.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var sceneObject in _sceneObjectsWithMain.Value!)
            if (!sceneObject.IsPrefab())
                sceneObject.InitializeMainLike(Main);
        FinishIfNot();
    }
}
