namespace Vantor.Flowix;

[GraphInfo("Get Global Blackboard", "Vantor/VariableBlackboard")]
public sealed class GetGlobalBlackboard()
    : LookupNode<BlackboardKey, IVariableBlackboard>(
        "Blackboard Key",
        "VariableBlackboard",
        GlobalBlackboardKeeper.Get
    );

/// <summary>As <see cref="GetGlobalBlackboard"/>, but logs an error when the key is not registered.</summary>
public sealed class GetGlobalVariableBlackboard()
    : LookupNode<BlackboardKey, IVariableBlackboard>("Key", "IVariableBlackboard", Find)
{
    private static IVariableBlackboard? Find(BlackboardKey key)
    {
        if (!GlobalBlackboardKeeper.Contains(key))
            Log.Error($"There is no global vb with key {key}");
        return GlobalBlackboardKeeper.Get(key);
    }
}

[GraphInfo(Color = "ff00ff")]
public sealed class GetVariableBlackboard()
    : LookupNode<IVariableBlackboardOwner, IVariableBlackboard>(
        "Owner",
        "IVariableBlackboard",
        owner => owner.VariableBlackboard
    );

[GraphInfo(Color = "ff00ff")]
public sealed class GetVariableBlackboardFromActor()
    : LookupNode<Actor, IVariableBlackboard>("Actor", "IVariableBlackboard", actor => actor.VariableBlackboard);

[GraphInfo("Get IVariableOwner - Component", "Vantor/Variables")]
public sealed class GetIVariableOwnerByComponent()
    : LookupNode<Component, IVariableOwner>(
        "Component",
        "IVariableOwner",
        component => component as IVariableOwner ?? component.GetComponent<IVariableOwner>()
    );

[GraphInfo("Get IVariableOwner - SceneObject", "Vantor/Variables")]
public sealed class GetIVariableOwnerBySceneObject()
    : LookupNode<SceneObject, IVariableOwner>(
        "SceneObject",
        "IVariableOwner",
        target => target.GetComponent<IVariableOwner>()
    );
