/*
 * Plays until 40 levels are won and collects three durations per scene: running a frame, drawing
 * it, and getting from one level to the next start page. Two event handlers share leftAt to time
 * the last of these. A second session then wins 400 levels without playing them, to see whether
 * memory keeps growing. Only the first session draws, and crowd and emptyWindow must be both null
 * or both set.
 */
using System.Diagnostics;
using System.IO;
using Engine.Desktop;
using Raylib_cs;
using Tests.Play;

namespace Bench;

/// <summary>Lets the bot play the whole game and reports the worst level for each cost. The bot's own time is left out.</summary>
internal static class LevelBench
{
    private const int LevelCount = 40;
    private const int FramesBetweenDraws = 250;

    /// <summary>All times are nanoseconds. Without a display the last two are null, and nothing is drawn.</summary>
    public static void Run(double physicsStep, double? crowd, double? emptyWindow)
    {
        var session = Session.Start(Skill.Good, seed: 1);
        if (crowd is not null)
            DrawingBench.OpenWindow();
        var (frames, draws, loads) = (new Samples(), new Samples(), new Samples());
        // 0 means that no level has been left yet. Samples.Add ignores it, so a greeting before
        // the first RequestFinalize adds nothing.
        var leftAt = 0L;
        OnRaised("GameMode/RequestFinalize", () => leftAt = Stopwatch.GetTimestamp());
        OnRaised("GameMode/Greeted", () => loads.Add(since: leftAt));

        Play(session, frames, draws, crowd is null ? null : new FrameRenderer());
        frames.Report("the average frame", "a physics step of 300 bodies", physicsStep, limit: 1);
        if (crowd is not null)
        {
            Raylib.CloseWindow();
            draws.Report("drawing", "the crowd of 850 parts", crowd.Value, limit: 1.5);
            loads.Report("from Next to the start page", "the start of an empty window", emptyWindow!.Value, limit: 0.5);
        }
        MeasureMemory(Session.Start(Skill.Good, seed: 1));
        Runtime.Reset();
    }

    private static void Play(Session session, Samples frames, Samples draws, FrameRenderer? renderer)
    {
        // The bot is switched off and ticked by hand before the clock starts, which keeps its time
        // out of the sample.
        session.Bot.Enabled = false;
        while (session.Attempts.Count(attempt => attempt.Outcome == Outcome.Won) < LevelCount)
        {
            if (session.Attempts is [.., { Outcome: Outcome.Stuck } stuck])
                throw new InvalidOperationException($"{stuck.Scene}: {stuck}");
            session.Bot.FrameTick();
            var start = Stopwatch.GetTimestamp();
            Runtime.Frame(Session.Frame);
            // Frames in which the bot can't steer still have to run, as they carry the game on to
            // the next level, but they aren't sampled.
            if (!Bot.CanSteer)
                continue;
            frames.Add(since: start);
            if (renderer is null || Time.FrameCount % FramesBetweenDraws != 0)
                continue;
            // The first draw uploads what has come into view since the last sample.
            renderer.Draw();
            start = Stopwatch.GetTimestamp();
            renderer.Draw();
            draws.Add(since: start);
        }
    }

    /// <summary>Wins each level as soon as it starts; the bot only clicks through the screens.</summary>
    private static void MeasureMemory(Session session)
    {
        var (levels, afterEighty) = (0, 0L);
        while (levels < 400)
        {
            Runtime.Frame(0.1f);
            if (!Bot.CanSteer)
                continue;
            Resources.Load<EventSignalContainer>("LevelLoop/Won")!.Raise();
            // Runs on until the win has ended play; otherwise the next turn could count the same
            // level again.
            while (Bot.CanSteer)
                Runtime.Frame(0.1f);
            // The list would otherwise grow with the levels and show up as memory growth.
            session.Attempts.Clear();
            // With the baseline taken here, what the first 80 levels load and keep isn't counted;
            // the growth is that of the 320 after them.
            if (++levels == 80)
                afterEighty = GC.GetTotalMemory(forceFullCollection: true);
        }
        var growth = (GC.GetTotalMemory(forceFullCollection: true) - afterEighty) / 1048576.0;
        Table.Note("Megabytes of memory after 400 levels, more than after 80", growth, 1);
    }

    private static void OnRaised(string channel, Action handler) =>
        Resources.Load<EventSignalContainer>(channel)!.Register(handler);

    /// <summary>Durations by level.</summary>
    private sealed class Samples
    {
        private readonly Dictionary<string, (double Sum, int Count)> _byLevel = [];

        public void Add(long since)
        {
            if (since == 0)
                return;
            var duration = Stopwatch.GetElapsedTime(since).TotalNanoseconds;
            var (sum, count) = _byLevel.GetValueOrDefault(Scenes.Active.Name);
            _byLevel[Scenes.Active.Name] = (sum + duration, count + 1);
        }

        public void Report(string what, string beside, double other, double limit)
        {
            // Picks the highest mean, not the highest sum: 10 samples totalling 50 beat 100
            // totalling 200, as 5 is more than 2. MaxBy throws if there are no samples, since the
            // entries are a value type.
            var (level, (sum, count)) = _byLevel.MaxBy(entry => entry.Value.Sum / entry.Value.Count);
            Table.Add($"{what}, {Path.GetFileName(level)}", sum / count, beside, other, limit);
        }
    }
}
