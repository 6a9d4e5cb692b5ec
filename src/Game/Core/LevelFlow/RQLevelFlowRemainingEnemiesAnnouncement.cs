/*
 * Sends the number of remaining targets to the HUD on entry and whenever the targets change. An
 * announcement follows when a change brings the count to zero, or when the announce event asks for
 * one. Both paths derive the text from the same count.
 */
namespace Game;

/// <summary>Keeps the HUD's enemy count current, and announces how many enemies are left.</summary>
public sealed class RQLevelFlowRemainingEnemiesAnnouncement : LevelFlowState
{
    private int Remaining => Level.NotPlayerControlledOrKilledLevelTargets.Elements.Count;

    /// <summary>
    /// Null for a missing or empty list, which has no entry to pick from.
    /// </summary>
    private string? AllKilledText =>
        Level.KilledAllEnemiesAnnounce is { Length: > 0 } texts ? texts[Rng.Range(0, texts.Length)] : null;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        VDebug.Log("RQLevelFlow: Enemy Left announcement will be handled by RQLevelFlowRemainingEnemiesAnnouncement");
        Level.UIManager.UpdateEnemyCountText(Remaining);
        this.OnRemainingTargetsChanged(Level, (s, _) => s.OnTargetsChanged());
        this.Subscribe(Level.AnnounceEnemiesLeftEvent, s => s.AnnounceRemaining());
    }

    private void OnTargetsChanged()
    {
        Level.UIManager.UpdateEnemyCountText(Remaining);
        if (Remaining == 0)
            Announce(AllKilledText);
    }

    /// <summary>
    /// With 3 left the text is "3 ENEMIES LEFT!" inside a host and null outside one; with 1 or 0
    /// left the host makes no difference.
    /// </summary>
    private void AnnounceRemaining() =>
        Announce(
            Remaining switch
            {
                0 => AllKilledText,
                1 => "1 ENEMY LEFT!",
                var count => Player.InsideHost ? $"{count} ENEMIES LEFT!" : null,
            }
        );
}
