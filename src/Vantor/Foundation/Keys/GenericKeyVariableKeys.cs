namespace Vantor;

public sealed class GenericKeyCVK : CustomVariableKey<GenericKey>;

public sealed class SignalingListGenericKeyCVK : SignalingListCustomVariableKey<GenericKey, GenericKey>;

public sealed class GenericKeySceneObjectDictionaryCVK
    : DictionaryCustomVariableKey<GenericKey, SceneObject, GenericKey, SceneObject>;
