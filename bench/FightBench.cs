/*
 * Measures whole game frames under load: crowds in combat, a vacuum cleaner pulling people, and
 * the worst frame of a fresh process. A scenario adds its scene as text, Begin loads and starts
 * it, and TimeFrame advances it by one simulated frame while reading the real clock. Run launches
 * a second process for the first fight, which calls PlayFirstFight and returns its result as text.
 * Scenarios share the static Runtime, Input and Resources, so those that follow another in the
 * same process reset the engine first. They throw if the expected action does not happen, so that
 * an idle scene cannot pass as a fast one.
 */
using System.Diagnostics;
using System.IO;
using System.Threading;
using Game;

namespace Bench;

/// <summary>Crowds that fight with mixed abilities, and the first fight of a new process.</summary>
internal static class FightBench
{
    public const string FirstFight = "--first-fight";

    private const string Reference = "a physics step of 300 bodies";
    private const float Frame = 1 / 60f;
    private const int Frames = 900;

    /// <summary>All kinds except those that flee or self-destruct.</summary>
    private static readonly string[] Kinds =
    [
        "Guard",
        "Archer",
        "Gunner",
        "Fighter",
        "GuardCaptain",
        "Grenadier",
        "Shotgunner",
        "Sniper",
        "LaserTrooper",
        "Freezer",
        "FlameThrower",
        "SpikeMonk",
        "Tentacled",
        "WaterThrower",
        "Civilian",
    ];

    /// <param name="physicsStep">Nanoseconds.</param>
    public static void Run(double physicsStep)
    {
        var few = MeasureCrowd(40);
        var many = MeasureCrowd(160);
        Table.Add("a frame in which 40 people fight", few.Nanoseconds, Reference, physicsStep, 1.5);
        // Set against the smaller crowd instead of the physics step, so the row shows how the cost
        // grows when the number of people is multiplied by four.
        Table.Add("a frame in which 160 people fight", many.Nanoseconds, "a frame of 40", few.Nanoseconds, 5);
        Table.Note("Bytes that the fight of 40 allocates per frame", few.Bytes, 1024);
        Table.Note(
            $"Of its {few.FramesWithoutStart} frames that start no routine, those that allocate",
            few.AllocatingFrames,
            0
        );
        // Needs a process of its own, because the crowds above have already had much of the game's
        // code compiled in this one.
        Table.Add("the longest frame of a process's first fight", MeasureFirstFight(), Reference, physicsStep, 12);
        Runtime.Reset();
    }

    /// <summary>
    /// Measures the frames from the first pull on twenty characters until the first one is swallowed.
    /// </summary>
    public static void RunVacuum(double physicsStep)
    {
        const int Victims = 20;
        var people = Enumerable
            .Range(0, Victims)
            .Select(i =>
                $$"""
                    "Person{{i}}": { "from": "People/Civilian", "at": [{{(i % 7 - 3) * 0.8f}}, 0, {{23.4f
                        + i / 7 * 0.75f}}] }
                    """
            );
        var rounds = new List<double>();
        for (var round = 0; round < 8; round++)
        {
            Runtime.Reset();
            Resources.AddText(
                "Bench/Vacuum",
                $$"""
                { "scene": {
                    "Frame": { "from": "Levels/Kinds/Bonus", "children": { "End": { "at": [0, 0, 60] } } },
                    "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 25], "scale": [40, 2, 80] },
                    "Vacuum": { "from": "Things/Vacuum", "at": [0, 0, 20] },
                    {{string.Join(",", people)}}
                } }
                """
            );
            Begin("Bench/Vacuum");
            Scenes.FindComponent<RQVacuumCleanerManifest>()!.GetComponent<RQMain>()!.AddTag("Occupied");
            // A copy of the list, so the checks below keep looking at the same victims even if the
            // group changes.
            var (victims, frames) = (RQMainGroups.NormalEnemyGroup!.MainList.ToList(), new List<double>());
            // Ends once a victim's health is at its minimum, or after 120 frames, which are two
            // simulated seconds.
            for (
                var frame = 0;
                frame < 120 && !victims.Exists(victim => RQAttributes.GetHealth(victim).IsMinimum);
                frame++
            )
            {
                var time = TimeFrame();
                // Frames count from the one in which the last victim gets the tag, so the
                // approach, when just some are being pulled, does not lower the average.
                if (victims.TrueForAll(victim => victim.ContainsTag(OrdynDisableReceiverDataSet.DisabledTag)))
                    frames.Add(time);
            }
            if (frames.Count == 0 || Log.Errors.Any())
                throw new InvalidOperationException($"The vacuum cleaner does not pull. {Log.Errors.FirstOrDefault()}");
            rounds.Add(frames.Average());
        }
        // Takes the fifth of the eight sorted averages, so a single disturbed round does not
        // decide the result.
        Table.Add(
            "a frame in which the vacuum cleaner pulls 20 people",
            rounds.Order().ElementAt(rounds.Count / 2),
            Reference,
            physicsStep,
            2
        );
        Runtime.Reset();
    }

    /// <summary>Plays the skirmish gallery and prints the longest frame time in nanoseconds.</summary>
    public static void PlayFirstFight()
    {
        Begin("Galleries/Skirmish");
        // Precompile as the game does at startup, and let the three seconds that Begin simulated pass in real time.
        Precompiler.Start(typeof(RQMain).Assembly, typeof(MainBehaviour).Assembly);
        Thread.Sleep(3000);
        var (longest, level) = (0d, RQMainGroups.LevelFlowData);
        // Walks the player forward until Z reaches 48. The limit of 3600 frames, one simulated
        // minute, turns a stuck player into an error instead of an endless loop.
        for (var frame = 0; RQMainGroups.Player.MovementTransform.Position.Z < 48; frame++)
        {
            if (frame > 60 * 60)
                throw new InvalidOperationException("The player makes no progress in the skirmish.");
            Input.LeftStick = Vector2.UnitY;
            // Sets the key on one frame in 20 and clears it on the others, so each choice gets a
            // new key press instead of one that is held down.
            Input.Set(Key.Enter, level.IsChoosingAbility && frame % 20 == 0);
            longest = Math.Max(longest, TimeFrame());
        }
        if (level.KilledLevelTargetCount == 0)
            throw new InvalidOperationException("Nobody was killed.");
        // MeasureFirstFight parses the whole output of this process as one number, so nothing else
        // may be written to it.
        Console.WriteLine(longest);
    }

    private static double MeasureFirstFight()
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Bench.dll"), FirstFight])
        {
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        // Reading to the end before waiting keeps the child from blocking on a full pipe. If it
        // fails without printing a number, the parsing below throws.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.Parse(output);
    }

    /// <summary>
    /// Half the crowd are hosts steered in circles, the rest are enemies. Nobody dies, so the fight keeps going.
    /// </summary>
    private static Figures MeasureCrowd(int count)
    {
        Runtime.Reset();
        Resources.AddText("Bench/Fight", Arena(count));
        Begin("Bench/Fight");
        var people = RQMainGroups.NormalEnemyGroup!.MainList;
        for (var i = 0; i < count; i++)
        {
            // A supply of health large enough to outlast the measurement. It also serves as the
            // mark for the check below, where less than 1e6 means that a person was hit.
            RQAttributes.GetHealth(people[i]).SetAll(1e6f, 0);
            if (i % 2 == 0)
                continue;
            people[i].AddTag("Player");
            people[i].AddTag("Occupied");
        }
        // Two rounds of 900 frames are dropped, so the third starts after 30 more simulated
        // seconds, with the fight under way and the code warmed up.
        MeasureFrames();
        MeasureFrames();
        var result = MeasureFrames();
        // At least half of the crowd must have lost health, 20 people out of 40, for the figures
        // to count.
        if (people.Count(person => RQAttributes.GetHealth(person).Current < 1e6f) < count / 2 || Log.Errors.Any())
            throw new InvalidOperationException($"The crowd does not fight. {Log.Errors.FirstOrDefault()}");
        return result;
    }

    private static Figures MeasureFrames()
    {
        var (time, bytes, withoutStart, allocating) = (0d, 0L, 0, 0);
        for (var frame = 0; frame < Frames; frame++)
        {
            // One circle takes 180 frames, or three simulated seconds, so a measurement covers
            // five full circles and ends where it began.
            var (sin, cos) = MathF.SinCos(frame * MathF.Tau / 180);
            Input.LeftStick = new Vector2(sin, cos) * 0.5f;
            var starts = RoutineRunner.StartCount;
            var before = GC.GetAllocatedBytesForCurrentThread();
            time += TimeFrame();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            bytes += allocated;
            // Starting a routine may allocate, so such frames add to the average of bytes but are
            // left out of the two counts below.
            if (RoutineRunner.StartCount != starts)
                continue;
            withoutStart++;
            allocating += allocated > 0 ? 1 : 0;
        }
        return new Figures(time / Frames, bytes / Frames, withoutStart, allocating);
    }

    public static double TimeFrame()
    {
        var start = Stopwatch.GetTimestamp();
        Runtime.Frame(Frame);
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds;
    }

    /// <summary>Opens the level as the game does, waits two seconds on its start page and presses Play.</summary>
    public static void Begin(string scene)
    {
        // Start as a new player, ignoring this machine's saves.
        var saves = Application.DataPath = Directory.CreateTempSubdirectory("mind-bench-").FullName;
        // The handler captures this call's own directory, so several calls in one process each
        // remove theirs at exit.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(saves, recursive: true);
        Services.Region = ConsentStatus.DoesNotApply;
        RuntimeInitializer.Initialize();
        Scenes.Load(scene);
        // Three simulated seconds: the start is requested before frame 120, and the remaining 60
        // frames let the level get going before the caller measures.
        for (var frame = 0; frame < 180; frame++)
        {
            if (frame == 120)
                Resources.Load<EventSignalContainer>("GameMode/RequestStart")!.Raise();
            Runtime.Frame(Frame);
        }
    }

    /// <summary>Opposing pairs, five to a row, far from the mind.</summary>
    private static string Arena(int count)
    {
        // Persons 2k and 2k + 1 form a pair, 4 apart and turned towards each other. Person 13
        // belongs to pair 6: X is 6 % 5 * 5 - 10 = -5 and Z is 30 + 10 + 4 = 44, facing person 12
        // at Z 40. As the number of kinds is odd, a kind falls on the other side of its pair when
        // the list repeats; an even number would tie it to one side.
        var people = Enumerable
            .Range(0, count)
            .Select(i =>
                $$"""
                    "Person{{i}}": { "from": "People/{{Kinds[i % Kinds.Length]}}", "turn": [0, {{i % 2 * 180}}, 0],
                                     "at": [{{i / 2 % 5 * 5 - 10}}, 0, {{30 + i / 10 * 10 + i % 2 * 4}}] }
                    """
            );
        return $$"""
            { "scene": {
                "Frame": { "from": "Levels/Frame", "children": { "End": { "at": [0, 0, 230] } } },
                "Ground": { "from": "Levels/Props/Ground", "at": [0, -1, 110], "scale": [70, 2, 250] },
                {{string.Join(",", people)}}
            } }
            """;
    }

    /// <param name="Nanoseconds">The average time per frame.</param>
    /// <param name="Bytes">The average allocation per frame.</param>
    /// <param name="FramesWithoutStart">The number of frames that start no routine.</param>
    /// <param name="AllocatingFrames">How many of those frames allocate.</param>
    private readonly record struct Figures(
        double Nanoseconds,
        long Bytes,
        int FramesWithoutStart,
        int AllocatingFrames
    );
}
