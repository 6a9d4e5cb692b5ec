/*
 * Reads the command line into fields, plays each chosen scene accordingly and turns the results
 * into an exit code. Run drives it: TryRead fills the fields, then Play(scene) picks one mode
 * (window, menus, random or scored attempts), which prints its own lines. Failures meet in
 * _hasFailed, which is set but not reset; Report sets it too, so it must be subscribed to the log
 * before the first scene starts.
 */
using System.IO;
using Engine.Desktop;

namespace Tests.Play;

/// <summary>What <c>./bot</c> runs: plays chosen levels and prints how it went.</summary>
internal sealed class BotCommand
{
    private const string Usage = """
        ./bot [options] LEVEL...    a level is a number, a range such as 1-20, or a scene's name
          --careless                the player who never dodges, in place of the good one
          --both                    both players
          --knock-out MOMENT        watches every video, and is knocked out once in each level: random, machine (inside
                                    one), takeover, kneeling (a boss), last-target, or all, which runs each of these
          --random MINUTES          the random player, for so much game time in each level
          --menus MINUTES           random keys and clicks over each level's start page and menus, to find a freeze
          --seeds N | --seed N      seeds 1 to N (default 1), or only that one
          --trace                   print each change of goal, host and health
          --table                   print one row for each level, not each attempt
          --watch                   play in a window
          --shots FOLDER            play in a window, and save a screenshot every three seconds
        """;

    private const int MostAttempts = 3;

    private readonly List<string> _scenes = [];
    private readonly HashSet<string> _errors = [];
    private Skill[] _skills = [Skill.Good];
    private int[] _seeds = [1];
    /// <summary>
    /// The single null stands for one pass without a knock-out; Run and Summary test for exactly
    /// this to leave out the revives.
    /// </summary>
    private Moment?[] _knockOuts = [null];
    private float _randomMinutes;
    private float _menuMinutes;
    private bool _traces;
    private bool _isTable;
    private bool _isWatched;
    private string? _shots;
    private bool _hasFailed;
    private (int Runs, int Revives, int Stuck) _total;

    /// <summary>Returns 1 when an error was logged, an attempt got stuck or left the course, or the good player lost three times running.</summary>
    public static int Run(string[] arguments)
    {
        var command = new BotCommand();
        // A bad argument and an empty choice of scenes both end with 2 before anything is played,
        // which keeps 1 for failed runs.
        if (!command.TryRead(new Queue<string>(arguments)) || command._scenes.Count == 0)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        Log.LineAdded += command.Report;
        foreach (var scene in command._scenes)
            command.Play(scene);
        if (command._knockOuts is not [null])
            Console.WriteLine(
                $"{command._total.Runs} runs, {command._total.Revives} revives, {command._total.Stuck} stuck"
            );
        return command._hasFailed ? 1 : 0;
    }

    /// <summary>
    /// An even count yields the upper of the two middle values, so 10, 20, 30, 40 give 30; no
    /// values, as when nothing was won, give 0.
    /// </summary>
    private static float Median(IEnumerable<float> values) =>
        values.Order().ToArray() is { Length: > 0 } sorted ? sorted[sorted.Length / 2] : 0;

    /// <summary>
    /// An option takes its value off the queue inside its case guard. If the value is missing or
    /// unreadable, the guard fails and the option falls through to default, which names it and
    /// stops the reading.
    /// </summary>
    private bool TryRead(Queue<string> arguments)
    {
        while (arguments.TryDequeue(out var argument))
            switch (argument)
            {
                case "--careless":
                    _skills = [Skill.Careless];
                    break;
                case "--both":
                    _skills = [Skill.Good, Skill.Careless];
                    break;
                case "--knock-out" when arguments.TryDequeue(out var text) && TryReadMoments(text):
                    break;
                case "--random" when arguments.TryDequeue(out var text) && float.TryParse(text, out _randomMinutes):
                    break;
                case "--menus" when arguments.TryDequeue(out var text) && float.TryParse(text, out _menuMinutes):
                    break;
                case "--seeds"
                or "--seed" when arguments.TryDequeue(out var text) && int.TryParse(text, out var number) && number > 0:
                    _seeds = argument == "--seed" ? [number] : [.. Enumerable.Range(1, number)];
                    break;
                case "--trace":
                    _traces = true;
                    break;
                case "--table":
                    _isTable = true;
                    break;
                // The guard belongs to --shots alone; --watch takes no value.
                case "--watch":
                case "--shots" when arguments.TryDequeue(out _shots):
                    _isWatched = true;
                    break;
                // A plain number splits into one part that serves as both ends, so 7 means levels
                // 7 to 7, and 1-20 means 1 to 20.
                case var _
                    when argument.Split('-') is var ends
                        && int.TryParse(ends[0], out var first)
                        && int.TryParse(ends[^1], out var last):
                    _scenes.AddRange(Shortcut.Levels(first, last));
                    break;
                case var _ when Scenes.Exists(argument):
                    _scenes.Add(argument);
                    break;
                default:
                    Console.Error.WriteLine($"Neither an option nor a scene: {argument}");
                    return false;
            }
        return true;
    }

    private bool TryReadMoments(string text)
    {
        // The word "all" brings in each value of Moment but no null, so it adds no pass without a
        // knock-out. Other texts lose their hyphens, and last-target is matched as lasttarget.
        if (text == "all")
            _knockOuts = [.. Enum.GetValues<Moment>()];
        else if (Enum.TryParse<Moment>(text.Replace("-", ""), ignoreCase: true, out var moment))
            _knockOuts = [moment];
        else
            return false;
        return true;
    }

    private void Report(LogLine line)
    {
        if (line.Level != LogLevel.Error)
            return;
        _hasFailed = true;
        // Each error counts as a failure, but the same text is printed only once per command, with
        // the scene where it first turned up.
        if (_errors.Add(line.Text))
            Console.WriteLine($"error in {Scenes.Active.Name}, {line.Context}: {line.Text}");
    }

    private void Play(string scene)
    {
        // The first mode that applies wins: the window over menus, and menus over random play.
        // Minutes of zero or less don't select their mode.
        if (_isWatched)
            Watch(scene);
        else if (_menuMinutes > 0)
            foreach (var seed in _seeds)
                PlayInMenus(scene, seed);
        else if (_randomMinutes > 0)
            foreach (var seed in _seeds)
                PlayAtRandom(scene, seed);
        else
        {
            // This query is lazy: the games are played while string.Join walks through it for the
            // row. The row must therefore be built even when it isn't printed, or nothing would be
            // played.
            var cells =
                from skill in _skills
                from knockOut in _knockOuts
                let runs = _seeds.Select(seed => Play(scene, skill, seed, knockOut)).ToList()
                select $"{skill}{(knockOut is null ? "" : " " + knockOut)}: {Summary(runs)}";
            var row = $"| {Path.GetFileName(scene)} | {string.Join(" | ", cells)} |";
            if (_isTable || _seeds.Length > 1)
                Console.WriteLine(row);
        }
    }

    /// <summary>The good player tries again after a loss; the careless one has a single attempt.</summary>
    private List<Attempt> Play(string scene, Skill skill, int seed, Moment? knockOut)
    {
        var session = Session.Start(skill, seed, scene, knockOut);
        session.Trace = _traces ? Console.Out : null;
        Attempt attempt;
        bool isOver;
        do
        {
            attempt = session.PlayAttempt();
            // A good player who loses twice and then wins has three attempts and no failure; a
            // third loss ends the run as one. A careless loss ends it at once and isn't a failure.
            // The limit relies on PlayAttempt adding to session.Attempts.
            isOver = attempt.Outcome != Outcome.Lost || skill != Skill.Good || session.Attempts.Count == MostAttempts;
            var isFailure =
                attempt.Outcome == Outcome.Stuck || (isOver && skill == Skill.Good && attempt.Outcome == Outcome.Lost);
            _hasFailed |= isFailure;
            if (!_isTable || isFailure)
                Console.WriteLine($"{scene} {skill} seed {seed}: {attempt}");
        } while (!isOver);
        Count(session.Attempts);
        return session.Attempts;
    }

    private void Count(List<Attempt> run)
    {
        // A session is one run however many attempts it took, whereas revives and stuck attempts
        // are summed over its attempts.
        _total.Runs++;
        _total.Revives += run.Sum(attempt => attempt.Revives);
        _total.Stuck += run.Count(attempt => attempt.Outcome == Outcome.Stuck);
    }

    private string Summary(List<List<Attempt>> runs)
    {
        // Wins are set against attempts, not runs: Lost, Won for one seed and Won for the next
        // print "won 2/3, most tries 2". Max needs at least one run, which holds because --seeds
        // accepts only positive numbers.
        var attempts = runs.SelectMany(run => run).ToList();
        var wins = attempts.FindAll(attempt => attempt.Outcome == Outcome.Won);
        return $"won {wins.Count}/{attempts.Count}, most tries {runs.Max(run => run.Count)}, "
            + (_knockOuts is [null] ? "" : $"revives {attempts.Sum(attempt => attempt.Revives)}, ")
            + $"{Median(wins.Select(win => win.Seconds)):0} s, "
            + $"health {Median(wins.Select(win => win.Health)):0}, coins {Median(wins.Select(win => (float)win.Coins)):0}, gems {Median(wins.Select(win => (float)win.Gems)):0}";
    }

    private void PlayAtRandom(string scene, int seed)
    {
        var attempts = RandomPlay.Run(scene, seed, _randomMinutes, _traces ? Console.Out : null);
        // Each fault gets its own line and fails the command; the rest show up only in the counts
        // per outcome.
        foreach (var fault in attempts.Where(attempt => attempt.IsFault))
        {
            _hasFailed = true;
            Console.WriteLine($"{scene} Random seed {seed}: {fault}");
        }
        var counts = attempts.CountBy(attempt => attempt.Outcome).Select(count => $"{count.Value} {count.Key}");
        Console.WriteLine($"{scene} Random seed {seed}: {string.Join(", ", counts)}");
    }

    private void PlayInMenus(string scene, int seed)
    {
        var freeze = MenuPlay.Run(scene, seed, _menuMinutes);
        _hasFailed |= freeze is not null;
        Console.WriteLine($"{scene} menus seed {seed}: {freeze ?? "responsive"}");
    }

    private void Watch(string scene)
    {
        // The window shows a single session, so only the first skill, seed and knock-out are used;
        // with --both that is the good player.
        var session = Session.Prepare(_skills[0], _seeds[0], scene, _knockOuts[0]);
        session.Trace = _traces ? Console.Out : null;
        Spectator.Join(session, _shots);
        GameWindow.Run(new WindowOptions("Bot") { Samples = _shots is null ? 4 : 1 }, GameRun.Open);
        // The attempts are read only after the window's Run has returned, as the session gathers
        // them while it is open.
        Count(session.Attempts);
        foreach (var attempt in session.Attempts)
            Console.WriteLine($"{scene} {_skills[0]} seed {_seeds[0]}: {attempt}");
    }
}
