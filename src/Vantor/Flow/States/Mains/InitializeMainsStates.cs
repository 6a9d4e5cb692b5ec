namespace Vantor;

/// <summary>Initializes the mains on the objects stored in variables, then finishes.</summary>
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

/// <summary>Initializes the mains on the objects in a list variable, skipping templates, then finishes.</summary>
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
