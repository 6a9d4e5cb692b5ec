namespace Game;

/// <summary>Names the parts of the multiplier panel for the end-of-level flow.</summary>
public sealed class CoinMultiplierPanelData : Component
{
    [field: Serialized]
    public SceneObject PanelGO { get; private set; }

    [field: Serialized]
    public SceneObject? FakeLerpedIcon { get; private set; }

    [field: Serialized]
    public Button OkayButton { get; private set; }

    [field: Serialized]
    public Button RvButton { get; private set; }

    [field: Serialized]
    public EventSignalContainer? IconLockedInEvent { get; private set; }
}
