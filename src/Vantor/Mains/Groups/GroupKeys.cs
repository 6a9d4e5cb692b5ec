/*
 * Closes the generic key and VBO base classes over the group and dictionary types; the bodies are
 * empty, and each VBO names its matching CVK as first type argument.
 */
namespace Vantor;

public sealed class ActorGroupCVK : CustomVariableKey<ActorGroup>;

public sealed class ActorGroupVBO : GenericSingularVBO<ActorGroupCVK, ActorGroup>;

public sealed class MainBehaviourGroupCVK : CustomVariableKey<MainBehaviourGroup>;

public sealed class SceneObjectGroupCVK : CustomVariableKey<SceneObjectGroup>;

public sealed class SceneObjectGroupVBO : GenericSingularVBO<SceneObjectGroupCVK, SceneObjectGroup>;

public sealed class MainToFloatDictionaryCVK : CustomVariableKey<MainToFloatDictionary>;

public sealed class MainToIntDictionaryCVK : CustomVariableKey<MainToIntDictionary>;
