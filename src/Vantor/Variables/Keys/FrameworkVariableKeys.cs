/*
 * Defines concrete keys for the framework's own types, with all behaviour inherited from the
 * generic key bases.
 */
namespace Vantor;

public sealed class GenericKeyCVK : CustomVariableKey<GenericKey>;

public sealed class SignalingListGenericKeyCVK : SignalingListCustomVariableKey<GenericKey, GenericKey>;

/// <summary>
/// Its variable starts as null, whereas those of the SignalingList and ListHashSet keys here start
/// with an empty collection.
/// </summary>
public sealed class GenericKeySceneObjectDictionaryCVK
    : DictionaryCustomVariableKey<GenericKey, SceneObject, GenericKey, SceneObject>;

public sealed class ISceneObjectPoolKeeperCVK : CustomVariableKey<ISceneObjectPoolKeeper>;

public sealed class IScriptableObjectPoolCVK : CustomVariableKey<IScriptableObjectPool>;

public sealed class EngineObjectPoolCVK : CustomVariableKey<EngineObjectPool>;

public sealed class SceneObjectPoolMemberBehaviourCVK : CustomVariableKey<GOPoolMember>;

public sealed class TagContainerCVK : CustomVariableKey<TagContainer>;

public class IMainBehaviourCVK : CustomVariableKey<IMainBehaviour>;

/// <summary>
/// Creates a ListHashSetCustomVariable&lt;IActorState&gt;, as this base has no special case for
/// scene objects.
/// </summary>
public sealed class ListHashSetIActorStateCVK : ListHashSetCustomVariableKey<IActorState>;
