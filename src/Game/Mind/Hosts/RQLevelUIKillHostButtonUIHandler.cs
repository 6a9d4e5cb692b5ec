/*
 * Mirrors the player's host state onto the level's HUD. Button and timer are set once on entry and
 * again on the player's change events. The request event shows the button past the rule, until the
 * next change of HostCanBeKilledWillingly applies the rule again.
 */
namespace Game;

/// <summary>Shows the HUD's leave button while the host may be left, and the exhale timer around it.</summary>
public sealed class RQLevelUIKillHostButtonUIHandler : LevelFlowState
{
    /// <summary>Shows the button regardless of the rules.</summary>
    [Serialized]
    private EventSignalContainer? _requestShowKillHostButton;

    private Subscription? _fill;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // The events report only changes, so the current values have to be applied first.
        ShowButtonByRule();
        ShowTimer(Player.AutoKillHostTimerEnabled);
        this.Subscribe(
            Player,
            (d, h) => d.onHostCanBeKilledWillinglyChanged += h,
            (d, h) => d.onHostCanBeKilledWillinglyChanged -= h,
            (RQLevelUIKillHostButtonUIHandler s, IMainBehaviour _, bool _, bool _) => s.ShowButtonByRule()
        );
        this.Subscribe(
            Player,
            (d, h) => d.onAutoKillHostTimerEnabledChanged += h,
            (d, h) => d.onAutoKillHostTimerEnabledChanged -= h,
            (RQLevelUIKillHostButtonUIHandler s, IMainBehaviour _, bool _, bool isEnabled) => s.ShowTimer(isEnabled)
        );
        this.Subscribe(_requestShowKillHostButton, s => s.ShowButton(true));
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // This also stops the fill updates; the button keeps its last state.
        ShowTimer(false);
    }

    private void ShowButtonByRule() => ShowButton(Player.HostCanBeKilledWillingly && !Level.KillHostButtonDisabled);

    private void ShowButton(bool isShown) => Level.UIManager.KillHostButton?.SetActive(isShown);

    private void ShowTimer(bool isShown)
    {
        // Releasing first keeps a repeated call from leaving two fill updates running, and lets a
        // call with false end the current one, even when there is no image.
        _fill?.Release();
        if (Level.UIManager.KillHostTimerImage is not { } image)
            return;
        image.Enabled = isShown;
        if (isShown)
            _fill = this.OnUpdate(s =>
                s.Level.UIManager.KillHostTimerImage!.FillAmount = s.Player.ExhaleTimer.InversePercentage
            );
    }
}
