using System.Collections;

namespace Game;

/// <summary>Floats over the player and shows its health for a while after each change. A damage fill drains behind the health fill.</summary>
public sealed class HealthBar : DirezizGameModeBehaviour
{
    /// <summary>Fraction of the bar that the damage fill drains per second.</summary>
    private const float DrainRate = 0.4f;

    /// <summary>Key of the health attribute.</summary>
    [Serialized]
    private GenericKey HealthGK;

    /// <summary>From the player to the bar, in meters.</summary>
    [Serialized]
    private Vector3 offset;

    /// <summary>Drains behind the health fill after a hit.</summary>
    [Serialized]
    private Image dmgFillImage;

    /// <summary>Its material receives the filled fraction as "_Percent" and the maximum health as "_Steps".</summary>
    [Serialized]
    private Image healthFillImage;

    [Serialized]
    private Image backBorderImage;

    /// <summary>Seconds that the bar stays visible after a change.</summary>
    [Serialized]
    private float timeToFadeOut;

    private readonly Action _follow;
    private readonly Action<IMainBehaviour, float, float> _onChange;
    private Transform? target;
    private Transform? _cameraTransform;
    private OrdynNumericAttributeDataSet? _health;
    private float healthFillAmount;

    public HealthBar() => (_follow, _onChange) = (Follow, OnPlayerHealthChange);

    private OrdynNumericAttributeDataSet Health =>
        RQMainGroups.Player.GetDataSet<OrdynNumericAttributeDataSet>(HealthGK.ID);

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        target = RQMainGroups.Player.MovementTransform;
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Unsubscribe();
        UpdateHealthGUI();
        _cameraTransform = Camera.Main?.Transform;
        StaticUpdater.onLateUpdate += _follow;
        _health = Health;
        _health.onCurrentChanged += _onChange;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        Unsubscribe();
    }

    public void UpdateHealthGUI()
    {
        StopAllRoutines();
        HealthBarVisible();
        var health = Health;
        healthFillAmount = health.CurrentMax > 0 ? health.Current / health.CurrentMax : 0;
        healthFillImage.Material?.SetFloat("_Steps", health.CurrentMax);
        healthFillImage.Material?.SetFloat("_Percent", healthFillAmount);
        StartRoutine(DrainDamageFill());
        StartRoutine(FadeOut());
    }

    public void HealthBarVisible() => SetAlpha(1);

    public void HealthBarInvisible() => SetAlpha(0);

    /// <summary>For content to call: hides the bar for good, not just until the next change.</summary>
    public void DisableHealthGUI() => dmgFillImage.Enabled = healthFillImage.Enabled = backBorderImage.Enabled = false;

    protected override void OnValidDestroy()
    {
        Unsubscribe();
        base.OnValidDestroy();
    }

    private void Unsubscribe()
    {
        if (_health is null)
            return;
        StaticUpdater.onLateUpdate -= _follow;
        _health.onCurrentChanged -= _onChange;
        _health = null;
    }

    private void OnPlayerHealthChange(IMainBehaviour main, float oldValue, float newValue) => UpdateHealthGUI();

    private IEnumerator DrainDamageFill()
    {
        while (dmgFillImage.FillAmount > healthFillAmount)
        {
            dmgFillImage.FillAmount -= DrainRate * Time.Delta;
            if (dmgFillImage.FillAmount <= healthFillAmount)
                dmgFillImage.SetAlpha(0);
            else
                yield return null;
        }
    }

    private IEnumerator FadeOut()
    {
        yield return Yielders.Get(timeToFadeOut);
        HealthBarInvisible();
    }

    private void Follow()
    {
        if (!Alive(target))
            return;
        Transform.LocalPosition = target.Position + offset;
        if (Alive(_cameraTransform))
            Transform.Rotation = MathUtil.LookRotation(_cameraTransform.Forward);
    }

    private void SetAlpha(float alpha)
    {
        backBorderImage.SetAlpha(alpha);
        dmgFillImage.SetAlpha(alpha);
        healthFillImage.SetAlpha(alpha);
    }
}
