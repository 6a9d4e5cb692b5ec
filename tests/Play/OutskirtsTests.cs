namespace Tests.Play;

/// <summary>The random player's check for leaving a course, on a lane whose left wall has a gap at 20 m.</summary>
public sealed class OutskirtsTests : EngineTest
{
    [Theory]
    [InlineData(0.4f, 200, false, false)] // Narrower than the mind.
    [InlineData(0.9f, 200, false, true)] // Onto open ground.
    [InlineData(0.9f, 10, false, true)] // Over an edge, with nothing below.
    [InlineData(0.9f, 10, true, false)] // Over an edge, into a kill volume.
    public void A_gap_in_a_wall_is_reported_unless_it_leads_to_a_fall_that_loses(
        float gap,
        float groundWidth,
        bool hasAbyss,
        bool isReported
    )
    {
        var session = Session.Prepare(Skill.Random, seed: 1, "Levels/Gap");
        Resources.AddText(
            "Levels/Gap",
            $$"""
            { "scene": {
                "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 40] } } },
                "Abyss": { "from": "Levels/Props/Abyss", "at": [0, -8, 20], "scale": [99, 2, 99], "active": {{(
                hasAbyss ? "true" : "false"
            )}} },
                "Ground": { "from": "Levels/Props/Wall", "at": [0, -0.5, 20], "scale": [{{groundWidth}}, 1, 80] },
                "Back": { "from": "Levels/Props/Wall", "at": [0, 1, -4], "scale": [8, 2, 1] },
                "Right": { "from": "Levels/Props/Wall", "at": [3.8, 1, 18], "scale": [1, 2, 44] },
                "Left1": { "from": "Levels/Props/Wall", "at": [-3.8, 1, 8], "scale": [1, 2, 24] },
                "Left2": { "from": "Levels/Props/Wall", "at": [-3.8, 1, {{30 + gap}}], "scale": [1, 2, 20] }
            } }
            """
        );
        session.GuardsCourse = true;
        GameRun.Open();
        while (session.Attempts.Count == 0 && session.Seconds < 0.5f)
            Runtime.Frame(Session.Frame);

        if (!isReported)
            Assert.Empty(session.Attempts);
        else
        {
            Assert.Equal(Outcome.Escaped, Assert.Single(session.Attempts).Outcome);
            Assert.Matches(@"narrowest at \(-[34]\.\d, 0\.0, 20\.\d\)", session.Attempts[0].Doing);
        }
    }
}
