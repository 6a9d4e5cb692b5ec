/*
 * Declares the variable keys for one trigger detector and for a list of them.
 */
namespace Vantor;

public sealed class BaseTriggerDetectorCVK : CustomVariableKey<BaseTriggerDetector>;

public sealed class ListBaseTriggerDetectorCVK : ListCustomVariableKey<BaseTriggerDetector>;
