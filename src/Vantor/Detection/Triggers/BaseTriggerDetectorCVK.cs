namespace Vantor;

public sealed class BaseTriggerDetectorCVK : CustomVariableKey<BaseTriggerDetector>;
