using System.Collections;

namespace Game;

/// <summary>Brings the boss's bar on the screen a while after the start.</summary>
public sealed class EnableBossHealthBar : DirezizGameModeBehaviour
{
    /// <summary>Seconds that the bar's entrance takes.</summary>
    private const float Entrance = 0.85f;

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
        yield return Yielders.Get(Entrance);
        // Else its entrance would go on driving the bar.
        if (_healthBar.GetComponent<Animator>() is { } animator)
            animator.Enabled = false;
    }
}
