namespace Game;

/// <summary>A box that sells a speed boost and a health refill, once each.</summary>
public sealed class LootBoxDataSet : MBDataSet
{
    [Serialized]
    private TriggerDetector _detector;

    [Serialized]
    private Button _speedPowerUpButton;

    [Serialized]
    private Button _healthPowerUpButton;

    /// <summary>Follows <see cref="PanelPoint"/> on the screen.</summary>
    [Serialized]
    public RectTransform PanelTransform;

    [Serialized]
    public Canvas Canvas;

    [Serialized]
    public Transform PanelPoint;

    [Serialized]
    public float MovementSpeedMultiplier;

    [Serialized]
    public float HealthBonusAmount;

    /// <summary>Coins. The player needs the whole price, and pays it rounded down.</summary>
    [Serialized, NotNegative]
    public float SpeedPrice;

    /// <inheritdoc cref="SpeedPrice"/>
    [Serialized, NotNegative]
    public float HealthPrice;

    [Serialized]
    public Text HealthPriceText;

    [Serialized]
    public Text SpeedPriceText;

    [Serialized]
    public SceneObject HealEffect;

    [Serialized]
    public SceneObject SpeedEffect;

    [Serialized]
    public SceneObject NotEnoughCoinText;

    public TriggerDetector Detector => _detector;

    public Button SpeedPowerUpButton => _speedPowerUpButton;

    public Button HealthPowerUpButton => _healthPowerUpButton;

    public bool PlayerNearby { get; set; }

    public bool HealCollected { get; set; }

    public bool SpeedCollected { get; set; }
}
