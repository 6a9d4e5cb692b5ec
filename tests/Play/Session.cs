using System.IO;
using Game;

namespace Tests.Play;

/// <summary>The game as it ships, from an empty data folder, with a bot at the controls. Records how each attempt ends.</summary>
public sealed class Session : Component, IFrameTick
{
    /// <summary>As in the window. Physics steps are longer, so that some frames have none.</summary>
    public const float Frame = 1 / 60f;

    /// <summary>Seconds of real time after which an attempt, or the screens between two, count as stuck.</summary>
    private const float Longest = 240;

    private double _deadline;
    private double? _playBegan;
    private Outskirts? _outskirts;
    private KnockOut? _knockOut;
    private int _revives;
    private (string Host, float Health, string Goal) _traced;

    public Bot Bot { get; private set; }

    public List<Attempt> Attempts { get; } = [];

    /// <summary>Receives a line for each change of goal, host and health.</summary>
    public TextWriter? Trace { get; set; }

    /// <summary>Whether an attempt ends as soon as the player is outside the course or could walk out of it.</summary>
    public bool GuardsCourse { get; set; }

    /// <summary>Game time since this attempt's play began; 0 between attempts.</summary>
    public float Seconds => (float)(Time.Now - _playBegan ?? 0);

    public static string Format(Vector3 position) => $"({position.X:0.0}, {position.Y:0.0}, {position.Z:0.0})";

    /// <summary>Prepares a first launch. <see cref="GameRun.Open"/> starts it.</summary>
    /// <param name="scene">Is played over and over, with the level number that its name begins with; null for the whole game.</param>
    /// <param name="knockOut">The player takes every video, and is knocked out once in each level at this moment.</param>
    public static Session Prepare(Skill skill, int seed, string? scene = null, Moment? knockOut = null)
    {
        Runtime.Reset();
        TestFiles.Forget();
        Rng.Seed(seed);
        if (scene is not null)
        {
            Resources.AddText(
                "Levels/List",
                $$"""{ "asset": { "type": "LevelListConfig", "_levelScenes": ["{{scene}}"] } }"""
            );
            GameRun.Channel("Application/DataLoaded").Register(() => Shortcut.JumpTo(Shortcut.NumberOf(scene), skill));
        }
        var session = new SceneObject("Session").AddComponent<Session>();
        Scenes.Keep(session.SceneObject);
        session.Bot = Bot.Join(skill, seed, goesShopping: scene is null && knockOut is null);
        session._deadline = Longest;
        GameRun.Channel("LevelLoop/Won").Register(() => session.Record(Outcome.Won));
        GameRun.Channel("LevelLoop/Lost").Register(() => session.Record(Outcome.Lost));
        GameRun.Channel("Characters/MindSignals/ReviveApplied").Register(() => session._revives++);
        if (knockOut is { } moment)
        {
            session.Bot.TakesVideos = true;
            session._knockOut = new KnockOut(moment, seed * 100 + Shortcut.NumberOf(scene ?? ""));
        }
        return session;
    }

    public static Session Start(Skill skill, int seed, string? scene = null, Moment? knockOut = null)
    {
        var session = Prepare(skill, seed, scene, knockOut);
        GameRun.Open();
        return session;
    }

    /// <summary>Runs frames until the next attempt has ended.</summary>
    public Attempt PlayAttempt(Action? eachFrame = null)
    {
        for (var count = Attempts.Count; Attempts.Count == count; Runtime.Frame(Frame))
            eachFrame?.Invoke();
        return Attempts[^1];
    }

    /// <summary>Restarts the time after which the attempt counts as stuck.</summary>
    public void Extend() => _deadline = Time.UnscaledNow + Longest;

    public void FrameTick()
    {
        if (_playBegan is null && Bot.CanSteer && RQAttributes.GetHealth(RQMainGroups.Player).Current > 0)
        {
            _playBegan = Time.Now;
            _outskirts = GuardsCourse ? new Outskirts() : null;
            Extend();
        }
        if (Bot.CanSteer)
            _knockOut?.Advance(Seconds);
        if (Trace is not null && _playBegan is not null && Bot.Pilot is { } pilot)
            WriteChanges(pilot);
        if (Bot.CanSteer && _outskirts?.Check(RQMainGroups.Player.MovementTransform.Position) is { } escape)
            Record(Outcome.Escaped, escape);
        else if (Time.UnscaledNow > _deadline)
            Record(Outcome.Stuck);
    }

    /// <summary>A bit-exact hash of all object positions.</summary>
    private static long Digest()
    {
        var digest = 0L;
        foreach (var transform in Scenes.FindComponents<Transform>())
            for (var axis = 0; axis < 3; axis++)
                digest = digest * 1000003 + BitConverter.SingleToInt32Bits(transform.Position[axis]);
        return digest;
    }

    private void WriteChanges(Pilot pilot)
    {
        var mind = RQMainGroups.Player;
        var host = mind.GetDataSet<RQPlayerDataSet>().HostMain;
        var ability = host?.TryGetDataSet<AbilityTypeDataSet>("Skill") is { HasCurrentAbility: true } skills
            ? $" #{skills.CurrentSkillIndex / 2}"
            : "";
        var now = (
            Host: (host?.Name ?? "bare") + ability,
            Health: RQAttributes.GetHealth(mind).Current,
            Goal: pilot.Goal.ToString()
        );
        if (now != _traced)
            Trace!.WriteLine(
                $"  {Seconds, 5:0.0} s {Format(pilot.Position), -22} health {now.Health, 3:0}  {now.Host, -16} {now.Goal} at {Format(pilot.Goal.Subject is null ? default : pilot.Goal.Position)}"
            );
        _traced = now;
    }

    private void Record(Outcome outcome, string? doing = null)
    {
        var (level, mind) = (Bot.Level, RQMainGroups.Player);
        doing ??=
            Bot.CanSteer || outcome != Outcome.Stuck
                ? $"going for {Bot.Pilot?.Goal}"
                : "on a screen with " + string.Join(", ", Bot.Pressable().Select(button => button.Name));
        Attempts.Add(
            new Attempt(
                Scenes.Active.Name,
                outcome,
                Seconds,
                mind is null ? 0 : RQAttributes.GetHealth(mind).Current,
                level?.CollectedCoinThisLevel ?? 0,
                level?.CollectedGemThisLevel ?? 0,
                level?.NotPlayerControlledOrKilledLevelTargets.Elements.Count ?? 0,
                mind?.MovementTransform.Position ?? default,
                doing,
                _revives,
                _knockOut?.Story
            )
        );
        Trace?.WriteLine($"  world {Digest():X16}");
        (_playBegan, _outskirts, _revives) = (null, null, 0);
        _knockOut?.Forget(isNextLevel: outcome == Outcome.Won);
        Extend();
    }
}
