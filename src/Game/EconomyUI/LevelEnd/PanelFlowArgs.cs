namespace Game;

public record struct OfferPanelFlowArgs(
    SceneObject? Panel,
    float WaitSeconds,
    EventSignalContainer? OpenMainCanvasEvent = null,
    EventSignalContainer? FadeOutEvent = null,
    EventSignalContainer? FadeInEvent = null,
    VarField<SceneObjectCVK, SceneObject>? LevelLight = null
);

public record struct CoinMultiplierPanelFlowArgs(
    BlackboardKey? ProgressionBBKey,
    SceneObject Panel,
    Button PopUpOkayButton,
    Button RvButton,
    EngineEvent RvEndedEvent
);

public record struct CaveShopFirstTimeFlowArgs(
    BlackboardKey? ProgressionBBKey,
    SceneObject PopUpPanel,
    Button PopUpOkayButton,
    SceneObject RealIcon,
    float IconMoveTime,
    EventSignalContainer? FakeIconLockedInPlaceEvent,
    SceneObject PopUpIcon,
    float AdditionalWaitTimeAfterIconLockIn,
    IVariable<bool>? IsEverShownAnimation
);
