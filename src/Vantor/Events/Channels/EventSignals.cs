namespace Vantor;

public sealed class AdEventSignal : EventSignal<AdEventArgs>;

public sealed class AdRequestSignal : EventSignal<AdRequestArgs>;

public sealed class ExplosionEventSignal : EventSignal<ExplosionArgs>;

public sealed class ForceEventSignal : EventSignal<ForceEventArgs>;

public sealed class SceneObjectEventSignal : EventSignal<SceneObject>;

public sealed class SceneObjectToSceneObjectInteractionEventSignal
    : EventSignal<SceneObjectToSceneObjectInteractionArgs>;

public sealed class MainToSceneObjectInteractionEventSignal : EventSignal<MainToSceneObjectInteractionArgs>;

public sealed class MainToMainInteractionEventSignal : EventSignal<MainToMainInteractionArgs>;

public sealed class MBEventSignal : EventSignal<IMainBehaviour>;

public sealed class StringEventSignal : EventSignal<string>;

public sealed class UIPanelEventSignal : EventSignal<UIPanelKey>;

public sealed class PanelCommandSignal : EventSignal<PanelCommandArg>;

public sealed class PanelEventSignal : EventSignal<PanelEventArg>;

public sealed class PanelRequestSignal : EventSignal<PanelRequestArg>;
