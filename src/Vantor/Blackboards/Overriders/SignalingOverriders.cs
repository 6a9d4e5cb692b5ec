/*
 * Puts authored signaling collections into a blackboard under typed keys. Each overrider
 * initializes its collection first and then installs it, so readers of the variable never receive
 * one that is still uninitialized. The generic list and dictionary bases leave the concrete types
 * to subclasses, while the scene object version is ready to use.
 */
namespace Vantor;

/// <summary>Initializes the authored list and installs that instance in a blackboard.</summary>
public abstract class SignalingListVBO<TAbstract, TConcrete, TVarKey> : VariableBlackboardOverrider
    where TVarKey : CustomVariableKey<SignalingList<TAbstract, TConcrete>>
{
    [Serialized]
    private TVarKey? _key;

    [Serialized]
    private SignalingList<TAbstract, TConcrete> _list = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _list.InitializeIfNot();
        blackboard.Install(_key, _list);
    }
}

public abstract class SignalingDictionaryVBO<TVarKey, TKeyAbs, TValueAbs, TKeyCon, TValueCon>
    : VariableBlackboardOverrider
    where TVarKey : CustomVariableKey<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>>
    where TKeyAbs : notnull
{
    [Serialized]
    private TVarKey? _key;

    [Serialized]
    private SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon> _dictionary = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Must precede the install; applying again is harmless here because the call initializes
        // only if that has not happened yet.
        _dictionary.InitializeIfNot();
        blackboard.Install(_key, _dictionary);
    }
}

/// <summary>Publishes one list under two keys, as a plain list and as a signaling list.</summary>
public sealed class SceneObjectSignalingListVBO : VariableBlackboardOverrider
{
    [Serialized]
    private SignalingList<SceneObject, SceneObject> _signalingList = new();

    [Serialized]
    private IListSceneObjectCVK? _listCVK;

    [Serialized]
    private SignalingListSceneObjectCVK? _signalingListCVK;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _signalingList.InitializeIfNot();
        // Both calls pass the same instance, so an item added through one key is visible through
        // the other. A missing key is logged and skipped without stopping the other install.
        blackboard.Install(_listCVK, _signalingList);
        blackboard.Install(_signalingListCVK, _signalingList);
    }
}
