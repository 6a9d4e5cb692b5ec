using System.Collections;

namespace Game;

/// <summary>Floats over the player and shows its health for a while after each change. What a hit took runs down behind the rest.</summary>
public sealed class HealthBar : DirezizGameModeBehaviour
{
    /// <summary>Share of the bar that runs down in a second.</summary>
    private const float RunDownRate = 0.4f;

    [Serialized]
    private GenericKey HealthGK;

    /// <summary>From the player to the bar, in metres.</summary>
    [Serialized]
    private Vector3 offset;

    [Serialized]
    private Image dmgFillImage;

    /// <summary>Its material is told the filled part as "_Percent" and the greatest health as "_Steps".</summary>
    [Serialized]
    private Image healthFillImage;

    [Serialized]
    private Image backBorderImage;

    /// <summary>Seconds.</summary>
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
        StartRoutine(RunDown());
        StartRoutine(FadeOut());
    }

    public void HealthBarVisible() => SetAlpha(1);

    public void HealthBarInvisible() => SetAlpha(0);

    /// <summary>For calls in content.</summary>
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

    private void OnPlayerHealthChange(IMainBehaviour main, float old, float now) => UpdateHealthGUI();

    private IEnumerator RunDown()
    {
        while (dmgFillImage.FillAmount > healthFillAmount)
        {
            dmgFillImage.FillAmount -= RunDownRate * Time.Delta;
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
