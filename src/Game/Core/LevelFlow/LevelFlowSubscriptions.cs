namespace Game;

internal static class LevelFlowSubscriptions
{
    /// <summary>Subscribes a state to changes of the targets that the player has neither killed nor taken.</summary>
    public static Subscription? OnRemainingTargetsChanged<TState>(
        this TState state,
        LevelFlowDataSet level,
        Action<TState, UniqueList<IMainBehaviour>> handler
    )
        where TState : MonoStateComponent =>
        state.Subscribe(
            level.NotPlayerControlledOrKilledLevelTargets,
            (l, h) => l.onChanged += h,
            (l, h) => l.onChanged -= h,
            handler
        );
}
