/*
 * Listens to the boss's death flag for the length of a game mode, but only in levels with the
 * group-boss tag. Starting the mode finds the boss and subscribes; ending it unsubscribes. When
 * the flag turns true, the object is activated at once, and a routine pulses the gem holder after
 * a delay.
 */
using System.Collections;

namespace Game;

/// <summary>Activates an object when the boss of a group-boss level dies, and pulses the gem holder's scale.</summary>
public sealed class EnableOnGroupBossDied : DirezizGameModeBehaviour
{
    private const int PulseLoops = 6;

    [Serialized]
    private GenericKey _groupBossLevelTag;

    [Serialized]
    private SceneObject _sceneObject;

    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _gemHolder = new();

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _delayToExpandGemHolder;

    /// <summary>Seconds to grow, and as many to shrink.</summary>
    [Serialized]
    private float CompleteDuration;

    [Serialized]
    private Vector3 _expandScale;

    private readonly Action<IMainBehaviour, bool, bool> _show;
    /// <summary>
    /// The data set subscribed to, kept so that the mode's end unsubscribes from that same one even
    /// if the boss group has changed. Null outside group-boss levels.
    /// </summary>
    private OrdynLivingDataSet? _boss;

    public EnableOnGroupBossDied() => _show = Show;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _gemHolder.Get(null);
        // Comparing with true also returns when there is no level flow data.
        if (RQMainGroups.LevelFlowData?.HasTag(_groupBossLevelTag) != true)
            return;
        _boss = RQMainGroups.Boss?.GetDataSet<OrdynLivingDataSet>();
        _boss?.onIsDeadChanged += _show;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        _boss?.onIsDeadChanged -= _show;
        _boss = null;
    }

    private void Show(IMainBehaviour boss, bool wasDead, bool isDead)
    {
        // The event reports changes both ways, so a revival is ignored.
        if (!isDead)
            return;
        _sceneObject.SetActive(true);
        StartRoutine(PulseGemHolder());
    }

    private IEnumerator PulseGemHolder()
    {
        yield return Yielders.Get(_delayToExpandGemHolder);
        // The holder is read after the delay, so one that is set during the wait still pulses.
        if (_gemHolder.Value is { } holder)
            Tweens
                .Scale(holder.Transform, _expandScale, CompleteDuration)
                .Ease(Ease.Linear)
                .Loop(PulseLoops, yoyo: true);
    }
}
