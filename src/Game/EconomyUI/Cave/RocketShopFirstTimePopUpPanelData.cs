namespace Game;

/// <summary>The parts of a pop-up that introduces a button of the start page.</summary>
public sealed class RocketShopFirstTimePopUpPanelData : Component
{
    [field: Serialized]
    public SceneObject PanelGO { get; private set; }

    /// <summary>Flies to where the real button will be.</summary>
    [field: Serialized]
    public SceneObject FakeLerpedIcon { get; private set; }

    [field: Serialized]
    public Button OkayButton { get; private set; }

    [field: Serialized]
    public EventSignalContainer? IconLockedInEvent { get; private set; }
}
