/*
 * Translates a status into the states that should run, for both ToggleableMain and the branch
 * states. Pick chooses the single state for a status, while RunWhileTrue updates three states
 * whose conditions overlap.
 */
namespace Game;

/// <summary>How a toggleable's status maps to running states.</summary>
internal static class ToggleableStates
{
    /// <summary>
    /// Any value other than the three listed, Closed included, gives the closed state.
    /// </summary>
    public static IActorState Pick(
        this ToggleableDataSet data,
        StateField closed,
        StateField closing,
        StateField opened,
        StateField opening
    ) =>
        (
            data.Status switch
            {
                ToggleableStatus.Closing => closing,
                ToggleableStatus.Opened => opened,
                ToggleableStatus.Opening => opening,
                _ => closed,
            }
        ).State;

    public static void RunWhileTrue(
        this ToggleableDataSet data,
        IMainBehaviour main,
        StateField visible,
        StateField closingAndClosed,
        StateField openingAndOpened
    )
    {
        // Closing, for example, runs visible and closingAndClosed. One of the last two conditions
        // holds for every status, but never both.
        visible.State.CheckoutIf(main, data.IsVisible);
        closingAndClosed.State.CheckoutIf(main, data.IsClosingOrClosed);
        openingAndOpened.State.CheckoutIf(main, data.IsOpeningOrOpened);
    }

    public static void Initialize(IScriptableObjectPool? pool, params ReadOnlySpan<StateField> states)
    {
        foreach (var state in states)
            state.InitializeIfNeedsInitialize(pool);
    }
}
