namespace Game;

/// <summary>References to the parts of a pop-up that introduces a start page button.</summary>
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
