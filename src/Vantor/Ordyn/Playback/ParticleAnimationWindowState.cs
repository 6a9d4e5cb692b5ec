/*
 * Connects the event windows found under the attack key to particle systems. While the state is
 * active, a window's start plays the system at its assigned index and its end stops it. Enter and
 * exit also handle windows that are already open, for which one of the two events would be missed.
 */
namespace Vantor;

/// <summary>Plays a particle system during each event window of one attack; the window's index selects the system.</summary>
public sealed class ParticleAnimationWindowState : MonoStateComponent
{
    [Serialized]
    private List<ParticleSystem> _particles = [];

    [Serialized]
    private RelationVariableField<ClipsterPlayDataCVK, ClipsterPlayData> _playData = new();

    [Serialized]
    private GenericKey _attackKey;

    /// <summary>
    /// Both delegates are stored because unregistering needs the same instances that were
    /// registered.
    /// </summary>
    private readonly Action<AnimationEventWindow> _start;
    private readonly Action<AnimationEventWindow> _end;

    public ParticleAnimationWindowState() => (_start, _end) = (w => SystemOf(w)?.Play(), w => SystemOf(w)?.Stop());

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _playData.Get(VariableBlackboard);
        if (_playData.Value is not { } playData)
            return;
        // This window opened before the handlers were registered, so its start is replayed by
        // hand.
        if (playData.GetEventWindows(_attackKey).Find(window => window.IsAtEvent) is { } open)
            _start(open);
        playData.RegisterToAllEventWindows(_attackKey, _start, _end);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_playData.Value is not { } playData)
            return;
        playData.UnregisterFromAllEventWindows(_attackKey, _start, _end);
        // The end handler is already unregistered, so the systems of windows still open are
        // stopped here.
        foreach (var window in playData.GetEventWindows(_attackKey))
            if (window.IsAtEvent)
                _end(window);
    }

    /// <summary>
    /// An index outside the list gives null, which the callers skip: with two systems, index 2
    /// plays nothing.
    /// </summary>
    private ParticleSystem? SystemOf(AnimationEventWindow window) =>
        _particles.ElementAtOrDefault(window.AssignedIndex);
}
