namespace Tests.Play;

public enum Outcome
{
    Won,
    Lost,

    /// <summary>Neither won nor lost in time.</summary>
    Stuck,

    /// <summary>The player is outside the course, or could walk out of it.</summary>
    Escaped,
}

/// <summary>The result of one attempt at a level.</summary>
/// <param name="Seconds">Game time from the start of play.</param>
/// <param name="Doing">The bot's last goal, or how it left the course.</param>
/// <param name="Revives">How often the player got up again.</param>
/// <param name="KnockOut">The moment of a forced knock-out.</param>
public sealed record Attempt(
    string Scene,
    Outcome Outcome,
    float Seconds,
    float Health,
    int Coins,
    int Gems,
    int TargetsLeft,
    Vector3 Position,
    string Doing,
    int Revives = 0,
    string? KnockOut = null
)
{
    /// <summary>Whether the result indicates a defect in the level.</summary>
    public bool IsFault => Outcome is Outcome.Stuck or Outcome.Escaped;

    public override string ToString() =>
        $"{Outcome, -5} {Seconds, 3:0} s, health {Health, 3:0}, coins {Coins, 3}, gems {Gems}, targets left {TargetsLeft}"
        + (Outcome == Outcome.Won ? "" : $", at {Session.Format(Position)}, {Doing}")
        + (Revives == 0 ? "" : $", revives {Revives}")
        + (KnockOut is null ? "" : $", {KnockOut}");
}
