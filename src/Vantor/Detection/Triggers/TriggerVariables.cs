/*
 * Declares typed variable keys for detectors and detector lists, so that serialized fields can
 * refer to them. The generic bases supply the behaviour.
 */
namespace Vantor;

public sealed class BaseTriggerDetectorCVK : CustomVariableKey<BaseTriggerDetector>;

public sealed class ListBaseTriggerDetectorCVK : ListCustomVariableKey<BaseTriggerDetector>;

public sealed class TriggerDetectorListCVK : CustomVariableKey<TriggerDetectorList>;

public sealed class ActorDetectorCVK : CustomVariableKey<ActorDetector>;

public sealed class TriggerDetectorListVBO : GenericSingularVBO<TriggerDetectorListCVK, TriggerDetectorList>;
