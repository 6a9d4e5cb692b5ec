/*
 * Closes the generic variable keys over the enter and exit types, giving each kind of value its
 * own key class.
 */
namespace Vantor;

public sealed class DetectedActorDictionaryCVK : CustomVariableKey<DetectedActorDictionary>;

public sealed class EnterExitDetectedActorInfoCVK : CustomVariableKey<EnterExitDetectedActorInfo>;

public sealed class ListEnterExitDetectedActorInfoCVK : ListCustomVariableKey<EnterExitDetectedActorInfo>;

public sealed class EnterExitDetectorStateCVK : CustomVariableKey<EnterExitDetectorState>;
