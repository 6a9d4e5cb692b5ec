namespace Vantor;

public sealed class UIPanelKeyCVK : CustomVariableKey<UIPanelKey>;

public sealed class PanelEventSignalContainerCVK : CustomVariableKey<PanelEventSignalContainer>;
