/*
 * Fetches the player's data on enter and offers derived states opt-in hooks for changes of host
 * and allies. A derived enter calls the base first, because both subscribe methods read Player,
 * and subscribes afterwards. Subscribing reports only later changes, so a state that must also
 * handle the present host calls OnHostChanged itself, as the health relay does.
 */
namespace Game;

/// <summary>A state of the player's mind.</summary>
public abstract class PlayerState : MonoStateComponent
{
    protected RQPlayerDataSet Player { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Player = Main.GetDataSet<RQPlayerDataSet>();
    }

    /// <summary>Calls <see cref="OnHostChanged"/> until the exit.</summary>
    protected void SubscribeToHostChange() =>
        this.Subscribe(
            Player,
            (d, h) => d.onMainHostChanged += h,
            (d, h) => d.onMainHostChanged -= h,
            (PlayerState s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? host) => s.OnHostChanged(host)
        );

    /// <summary>Calls <see cref="OnAllyAdded"/> and <see cref="OnAllyRemoved"/> until the exit.</summary>
    protected void SubscribeToAllies()
    {
        this.Subscribe(
            Player.MindControlledList,
            (l, h) => l.onAdded += h,
            (l, h) => l.onAdded -= h,
            (PlayerState s, UniqueList<IMainBehaviour> _, IMainBehaviour ally) => s.OnAllyAdded(ally)
        );
        this.Subscribe(
            Player.MindControlledList,
            (l, h) => l.onRemoved += h,
            (l, h) => l.onRemoved -= h,
            (PlayerState s, UniqueList<IMainBehaviour> _, IMainBehaviour ally) => s.OnAllyRemoved(ally)
        );
    }

    /// <summary>
    /// The host is null when the mind is left without one, so overrides must accept null.
    /// </summary>
    protected virtual void OnHostChanged(IMainBehaviour? host) { }

    protected virtual void OnAllyAdded(IMainBehaviour ally) { }

    protected virtual void OnAllyRemoved(IMainBehaviour ally) { }
}
