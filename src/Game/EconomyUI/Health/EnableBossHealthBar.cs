using System.Collections;

namespace Game;

/// <summary>Activates the boss health bar a delay after the level starts.</summary>
public sealed class EnableBossHealthBar : DirezizGameModeBehaviour
{
    /// <summary>Length of the bar's intro animation, in seconds.</summary>
    private const float IntroDuration = 0.85f;

    [Serialized]
    private SceneObject _healthBar;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _delay;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        StartRoutine(ActivateHealthBarCo());
    }

    public IEnumerator ActivateHealthBarCo()
    {
        yield return Yielders.Get(_delay);
        _healthBar.SetActive(true);
        yield return Yielders.Get(IntroDuration);
        // Otherwise the intro animation would keep driving the bar.
        if (_healthBar.GetComponent<Animator>() is { } animator)
            animator.Enabled = false;
    }
}
