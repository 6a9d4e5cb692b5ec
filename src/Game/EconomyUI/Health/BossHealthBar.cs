using System.Collections;

namespace Game;

/// <summary>Slides down to the boss's remaining health, and hides when it is nearly empty.</summary>
public sealed class BossHealthBar : DirezizGameModeBehaviour
{
    private const float SlideRate = 2;
    private const float HideBelowFill = 0.05f;

    [Serialized]
    private Image healthFillImage;

    [Serialized]
    private Image backBorderImage;

    /// <summary>A decoration that is hidden with the bar.</summary>
    [Serialized]
    private SceneObject? CircleImg;

    [Serialized]
    private Animator? Anim;

    /// <summary>Play "TakeDamage" at the first change.</summary>
    [Serialized]
    private bool TakeDamageAnim;

    /// <summary>Key of the health attribute.</summary>
    [Serialized]
    private GenericKey HealthGK;

    private readonly Action<IMainBehaviour, float, float> _onChange;
    private OrdynNumericAttributeDataSet? BossHealth;
    private float _healthNormalized;
    private int _index;

    public BossHealthBar() => _onChange = OnBossHealthChange;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Unsubscribe();
        BossHealth = RQMainGroups.Boss?.GetDataSet<OrdynNumericAttributeDataSet>(HealthGK.ID);
        if (BossHealth is not null)
            BossHealth.onCurrentChanged += _onChange;
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        Unsubscribe();
    }

    public void UpdateBossHealthGUI()
    {
        // A shot can land after the level's end has hidden the bar.
        if (BossHealth is not { CurrentMax: > 0 } || !SceneObject.ActiveInHierarchy)
            return;
        _healthNormalized = BossHealth.Current / BossHealth.CurrentMax;
        StartRoutine(Slide());
        if (_index > 0 || !TakeDamageAnim)
            return;
        Anim?.SetTrigger("TakeDamage");
        _index++;
    }

    private void Unsubscribe()
    {
        if (BossHealth is not null)
            BossHealth.onCurrentChanged -= _onChange;
        BossHealth = null;
    }

    private void OnBossHealthChange(IMainBehaviour main, float oldValue, float newValue) => UpdateBossHealthGUI();

    private IEnumerator Slide()
    {
        while (healthFillImage.FillAmount > _healthNormalized)
        {
            var fill = MathUtil.Lerp(healthFillImage.FillAmount, _healthNormalized, SlideRate * Time.Delta);
            healthFillImage.FillAmount = fill;
            if (fill <= HideBelowFill)
            {
                healthFillImage.SceneObject.SetActive(false);
                backBorderImage.SceneObject.SetActive(false);
                CircleImg?.SetActive(false);
            }
            yield return null;
        }
    }
}
