namespace Vantor;

public sealed class UIPanelKeyCVK : CustomVariableKey<UIPanelKey>;

public sealed class PanelGroupControlActorCVK : CustomVariableKey<PanelGroupControlActor>;

public sealed class PanelEventSignalContainerCVK : CustomVariableKey<PanelEventSignalContainer>;
