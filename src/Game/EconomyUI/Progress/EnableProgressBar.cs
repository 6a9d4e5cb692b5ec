using System.Collections;

namespace Game;

/// <summary>Keeps its object hidden until a moment after the start, and permanently on boss and bonus levels.</summary>
public sealed class EnableProgressBar : DirezizGameModeBehaviour
{
    /// <summary>In seconds.</summary>
    [Serialized]
    private float _delay;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (RQMainGroups.LevelFlowData is { BossLevel: false, BonusLevel: false })
            StaticUpdater.StartStaticCoroutine(ActivateHealthBarCo());
    }

    public IEnumerator ActivateHealthBarCo()
    {
        yield return Yielders.Get(_delay);
        if (Alive(this))
            SceneObject.SetActive(true);
    }

    /// <summary>The object must start active to register for the phases, so it is hidden here.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        SceneObject.SetActive(false);
    }
}
