namespace Vantor;

public sealed class ISceneObjectPoolKeeperCVK : CustomVariableKey<ISceneObjectPoolKeeper>;

public sealed class IScriptableObjectPoolCVK : CustomVariableKey<IScriptableObjectPool>;

public sealed class EngineObjectPoolCVK : CustomVariableKey<EngineObjectPool>;

public sealed class SceneObjectPoolMemberBehaviourCVK : CustomVariableKey<GOPoolMember>;
