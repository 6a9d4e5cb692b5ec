using System.IO;

namespace Tests.Play;

/// <summary>
/// Looks for dead ends and ways out of the course. Spells of random input take turns with spells of sensible
/// play, which carry them along the course; then the good player has to end the attempt from wherever that led.
/// </summary>
internal static class RandomPlay
{
    /// <summary>Ends early when an attempt gets stuck or escapes.</summary>
    public static List<Attempt> Run(string scene, int seed, float minutes, TextWriter? trace = null)
    {
        var random = new Random(seed);
        var session = Session.Start(Skill.Random, seed, scene);
        (session.Trace, session.GuardsCourse) = (trace, true);
        for (var left = minutes * 60; left > 0 && session.Attempts is not [.., { IsFault: true }]; )
        {
            // Without a head start, random input never survives to the end of a course with falls.
            var nextSpell = (float)Math.Max(0, random.Next(-25, 50));
            var handOver = nextSpell + random.Next(40, 140);
            session.Bot.Skill = Skill.Good;
            session.PlayAttempt(() =>
            {
                if (!Bot.CanSteer)
                    return;
                if (session.Seconds > handOver)
                    session.Bot.Skill = Skill.Good;
                else if (session.Seconds >= nextSpell)
                {
                    var isRandom = session.Bot.Skill != Skill.Random;
                    session.Bot.Skill = isRandom ? Skill.Random : Skill.Good;
                    nextSpell = session.Seconds + random.Next(2, isRandom ? 20 : 9);
                    session.Extend();
                }
                if (session.Bot.Skill == Skill.Random)
                    left -= Session.Frame;
            });
        }
        return session.Attempts;
    }
}
