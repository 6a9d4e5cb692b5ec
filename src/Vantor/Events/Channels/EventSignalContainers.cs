namespace Vantor;

public sealed class AdEventSignalContainer : EventSignalContainer<AdEventArgs, AdEventSignal>;

/// <summary>Commands reuse <see cref="AdEventArgs"/> as their argument.</summary>
public sealed class AdCommandSignalContainer : EventSignalContainer<AdEventArgs, AdEventSignal>;

public sealed class AdRequestSignalContainer : EventSignalContainer<AdRequestArgs, AdRequestSignal>;

public sealed class ExplosionEventSignalContainer : EventSignalContainer<ExplosionArgs, ExplosionEventSignal>;

public sealed class ForceEventSignalContainer : EventSignalContainer<ForceEventArgs, ForceEventSignal>;

public sealed class SceneObjectEventSignalContainer : EventSignalContainer<SceneObject, SceneObjectEventSignal>;

public sealed class SceneObjectToSceneObjectEventSignalContainer
    : EventSignalContainer<SceneObjectToSceneObjectInteractionArgs, SceneObjectToSceneObjectInteractionEventSignal>;

public sealed class MainToSceneObjectInteractionEventSignalContainer
    : EventSignalContainer<MainToSceneObjectInteractionArgs, MainToSceneObjectInteractionEventSignal>;

public sealed class MainToMainEventSignalContainer
    : EventSignalContainer<MainToMainInteractionArgs, MainToMainInteractionEventSignal>;

public sealed class MBEventSignalContainer : EventSignalContainer<IMainBehaviour, MBEventSignal>;

public sealed class StringEventSignalContainer : EventSignalContainer<string, StringEventSignal>;

public sealed class UIPanelEventSignalContainer : EventSignalContainer<UIPanelKey, UIPanelEventSignal>;
