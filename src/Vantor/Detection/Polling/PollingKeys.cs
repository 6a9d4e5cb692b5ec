/*
 * Types the blackboard keys for polling detectors and view data.
 */
namespace Vantor;

public sealed class DetectionComponentCVK : CustomVariableKey<DetectionComponent>;

public sealed class FieldOfViewDataDictionaryCVK : CustomVariableKey<FieldOfViewDataDictionary>;
