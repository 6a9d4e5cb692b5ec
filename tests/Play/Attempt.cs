namespace Tests.Play;

public enum Outcome
{
    Won,
    Lost,

    /// <summary>Neither won nor lost in time.</summary>
    Stuck,
}

/// <summary>How one try at a level went.</summary>
/// <param name="Seconds">Game time from the start of play.</param>
/// <param name="Doing">What the bot was after at the end.</param>
public sealed record Attempt(
    string Scene,
    Outcome Outcome,
    float Seconds,
    float Health,
    int Coins,
    int Gems,
    int TargetsLeft,
    Vector3 Position,
    string Doing
)
{
    public override string ToString() =>
        $"{Outcome, -5} {Seconds, 3:0} s, health {Health, 3:0}, coins {Coins, 3}, gems {Gems}, targets left {TargetsLeft}"
        + (Outcome == Outcome.Won ? "" : $", at {Session.Format(Position)}, going for {Doing}");
}
