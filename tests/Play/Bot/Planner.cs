/*
 * Chooses the bot's next goal by comparing path costs from the player's position. Choose spreads
 * the reach field and scores the reachable goals that the level requires, plus, for a thorough
 * player, optional ones within a limited detour. If none remains, Finish heads for the boss or the
 * door, or for something that may open the way. The caller reports back through Skip, which
 * suspends a subject for a time, and MarkUsed, which rules out machines and boxes already dealt
 * with. CellOf turns a goal into the cell to walk to.
 */
using Game;

namespace Tests.Play;

/// <summary>Decides where to go next.</summary>
internal sealed class Planner(Terrain terrain, Surroundings surroundings)
{
    /// <summary>The cost of the longest detour for something that the level can be won without.</summary>
    private const float LongestDetour = 45;

    private readonly LevelFlowDataSet _level = RQMainGroups.LevelFlowData;
    private readonly RQPlayerDataSet _player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
    /// <summary>
    /// Spread from the player's cell, so that one pass gives the cost to reach every candidate.
    /// </summary>
    private readonly DistanceField _reach = new(terrain);
    /// <summary>
    /// Keyed by subject and not by goal, so skipping the frontier before a door also skips the
    /// door.
    /// </summary>
    private readonly Dictionary<Transform, double> _skippedUntil = [];
    private readonly Dictionary<Transform, (Vector3 Position, float Meters)> _progress = [];
    private readonly HashSet<Transform> _used = [];
    private Goal _current;
    /// <summary>
    /// Set by Finish before it returns a frontier goal; CellOf returns it for such a goal.
    /// </summary>
    private int _frontier;

    private bool IsGroupBossLevel => _level.LevelTagSet.Contains("GroupBossLevel");

    private List<IMainBehaviour> Targets => _level.NotPlayerControlledOrKilledLevelTargets.Elements;

    public static bool CanBeTaken(IMainBehaviour main) =>
        main.ContainsTag("Inhalable") && !main.ContainsTag("Occupied");

    /// <summary>The cell to walk to for a goal, or -1.</summary>
    public int CellOf(Goal goal) =>
        goal.Errand switch
        {
            Errand.Frontier => _frontier,
            Errand.Door or Errand.Key => terrain.Nearest(goal.Position, 1.5f),
            _ => terrain.Nearest(
                goal.Position,
                goal.Errand is Errand.Thing or Errand.LootBox ? 2.6f : 1.5f,
                mayBeBarred: false
            ),
        };

    public void Skip(Goal goal, float seconds) => _skippedUntil[goal.Subject] = Time.Now + seconds;

    /// <summary>
    /// Nothing here removes a subject again, so the mark lasts as long as the planner.
    /// </summary>
    public void MarkUsed(Transform subject) => _used.Add(subject);

    public Goal Choose(Vector3 position, bool isThorough)
    {
        var cell = terrain.Nearest(position, 2);
        // Off the map, for example in the middle of a fall, no path can be measured, so the
        // previous goal stands.
        if (cell < 0 && _current.Subject is not null)
            return _current;
        _reach.Spread(cell);
        // Needed goals may lie at any finite cost, while optional ones must cost less than 45 to
        // reach and have an open path. Both queries are lazy and run inside Best, while _current
        // still holds the previous goal.
        var needed = Needed().Where(goal => float.IsFinite(_reach[CellOf(goal)]));
        var optional = isThorough
            ? Optional().Where(goal => CellOf(goal) is var at && _reach[at] < LongestDetour && _reach.IsOpen(at))
            : [];
        return _current = Best(needed.Concat(optional)) ?? Finish();
    }

    private Goal? Best(IEnumerable<Goal> goals)
    {
        // The lowest score wins and the first one wins a tie. The result is null if there are no
        // goals or all are skipped, which makes Choose fall back to Finish.
        var (best, least) = ((Goal?)null, float.PositiveInfinity);
        foreach (var goal in goals)
        {
            if (IsSkipped(goal.Subject))
                continue;
            // Prefers goals behind the player, which would otherwise be missed, and the current goal.
            var score = _reach[CellOf(goal)] + 0.6f * Progress(goal) - (goal == _current ? 2.5f : 0) - Urgency(goal);
            if (score < least)
                (best, least) = (goal, score);
        }
        return best;
    }

    /// <summary>
    /// A subject that was never skipped yields 0, which isn't later than the current time.
    /// </summary>
    private bool IsSkipped(Transform subject) => _skippedUntil.GetValueOrDefault(subject) > Time.Now;

    /// <summary>
    /// Subtracted from the score, so a kneeling person at cost 20 ranks like an ordinary goal at
    /// cost 8 with the same progress.
    /// </summary>
    private float Urgency(Goal goal) =>
        goal switch
        {
            { Errand: Errand.Thing } => 8,
            { Errand: Errand.Person, Main: { } main } when main.ContainsTag("Kneeling") => 12,
            { Errand: Errand.Person, Main: { } main }
                when main.TryGetDataSet<AgentTargetingDataSet>()?.CurrentTarget is not null => 12,
            _ => 0,
        };

    /// <summary>
    /// How far along the course the goal lies. With the factor 0.6 in Best, a coin at cost 10 and
    /// progress 20 scores 22 and beats one at cost 8 and progress 30, which scores 26. The value is
    /// kept until the subject has moved more than 2 units; on a boss level it is 0, so only the
    /// cost and urgency count.
    /// </summary>
    private float Progress(Goal goal)
    {
        if (!_progress.TryGetValue(goal.Subject, out var known) || Vector3.Distance(known.Position, goal.Position) > 2)
            _progress[goal.Subject] = known = (
                goal.Position,
                _level.BossLevel ? 0 : _level.CalculateCourseTravelledDistance(goal.Position)
            );
        return known.Meters;
    }

    /// <summary>What has to be done before the level can be won.</summary>
    private IEnumerable<Goal> Needed()
    {
        var collected = RQMainGroups.LevelFlow.GetDataSet<CollectedDataSet>().CollectedGateKeys;
        // Each locked gate asks for its keys that are still lying in the level and haven't been
        // collected.
        foreach (var main in surroundings.Mains)
            if (Alive(main) && main.TryGetDataSet<LockedGateDataSet>() is { } gate)
                foreach (var key in gate.RequiredKeysToOpen)
                    if (Alive(key) && key.ActiveInHierarchy && !collected.Contains(key))
                        yield return new Goal(Errand.Key, key.Transform);
        // The boss is left out because Finish goes for it once the other targets are done.
        if (_level.IsKillHostButtonTutorial || IsGroupBossLevel)
            foreach (var target in Targets.Where(target => target != RQMainGroups.Boss))
                yield return new Goal(Errand.Person, target.Transform, target);
        // Without a host the bot first has to take a person before it can fight the boss.
        if (_level.BossLevel && !_player.InsideHost)
            foreach (var person in People())
                yield return person;
    }

    private IEnumerable<Goal> Optional()
    {
        // On a boss level without a host, Needed already yields these people.
        foreach (var person in People())
            if (!_level.BossLevel || !_player.InsideHost)
                yield return person;
        // Coins can wait while a boss is firing.
        var isUnderFire =
            _level.BossLevel
            && RQMainGroups.Boss is { } boss
            && !boss.ContainsTag("Kneeling")
            && boss.GetDataSet<AgentTargetingDataSet>().CurrentTarget is not null;
        // Coins with a rigidbody are passed over, as they may still be moving.
        foreach (var coin in isUnderFire ? [] : surroundings.PickUps)
            if (Alive(coin) && coin.IsActiveAndEnabled && coin.GetComponent<Rigidbody>() is null)
                yield return new Goal(Errand.Coin, coin.Transform);
        foreach (var thing in Things())
            if (!_used.Contains(thing.Subject) && !Machines.IsCannon(thing.Main!))
                yield return thing;
        foreach (var main in surroundings.Mains)
            if (Alive(main) && Machines.IsWorthOpening(main) && !_used.Contains(main.Transform))
                yield return new Goal(Errand.LootBox, main.Transform, main);
    }

    /// <summary>
    /// Outside a host only people who can be taken qualify; inside one, enemies do as well, as
    /// targets to fight.
    /// </summary>
    private IEnumerable<Goal> People() =>
        surroundings
            .Mains.Where(main =>
                Alive(main)
                && main.Transform.SceneObject.ActiveInHierarchy
                && main != RQMainGroups.Player
                && Surroundings.IsCharacter(main)
                && main.TryGetDataSet<OrdynLivingDataSet>() is { IsDead: false }
                && (CanBeTaken(main) || (_player.InsideHost && main.ContainsTag("Enemy")))
            )
            .Select(main => new Goal(Errand.Person, main.Transform, main));

    private IEnumerable<Goal> Things() =>
        surroundings
            .Mains.Where(main => Alive(main) && !Surroundings.IsCharacter(main) && Machines.CanBeEntered(main))
            .Select(main => new Goal(Errand.Thing, main.Transform, main));

    /// <summary>The boss or the door, or whatever may open the way there.</summary>
    private Goal Finish()
    {
        var end =
            (_level.BossLevel || IsGroupBossLevel) && RQMainGroups.Boss is { } boss
                ? new Goal(Errand.Person, boss.Transform, boss)
                : new Goal(
                    Errand.Door,
                    _level.IsKillHostButtonTutorial ? _level.LevelEndPoint! : _level.EndAreaTrigger!.Transform
                );
        var cell = CellOf(end);
        // An end that is reachable but not open is still tried until it has been skipped; after
        // that the search for a way to open it begins.
        if (float.IsFinite(_reach[cell]) && (_reach.IsOpen(cell) || !IsSkipped(end.Subject)))
            return end;
        var cannons = Things().Where(thing => Machines.IsCannon(thing.Main!) && _reach.IsOpen(CellOf(thing)));
        if (Best(cannons) is { } cannon)
            return cannon;
        _frontier = Frontier(end.Position);
        // Keeps the subject of the end, so that giving up at the frontier skips it and the next
        // plan turns to the switches.
        if (!IsSkipped(end.Subject))
            return end with { Errand = Errand.Frontier, Main = null };
        var switches = surroundings
            .Present.Where(seen => seen.Role == Surroundings.Role.Switch)
            .Select(seen => new Goal(Errand.Switch, seen.Collider.Transform))
            .Where(goal => !IsSkipped(goal.Subject) && _reach.IsOpen(CellOf(goal)))
            .OrderBy(goal => _reach[CellOf(goal)]);
        // Takes the nearest switch that isn't skipped. If there is none, the end is returned even
        // though it is skipped, so the bot is never without a goal.
        return switches.FirstOrDefault(
            float.IsFinite(_reach[cell]) ? end : end with { Errand = Errand.Frontier, Main = null }
        );
    }

    /// <summary>
    /// Returns the reachable cell with the lowest sum of distance to the target and terrain cost,
    /// or -1 if no cell can be reached.
    /// </summary>
    private int Frontier(Vector3 end)
    {
        var (best, least) = (-1, float.PositiveInfinity);
        // Samples the course in steps of 0.02 from the player's progress on. The first point out
        // of reach replaces the end, and setting at to 1 stops the loop. Without a spline, or if
        // all samples are reachable, the end itself remains the target.
        var spline = _level.LevelCourseSpline;
        // On a winding course the straight line misleads: aim for the first point of its spline that is out of reach.
        for (var at = _level.PlayerTravelledCoursePercentage; Alive(spline) && at < 1; at += 0.02f)
            if (float.IsInfinity(_reach[terrain.Nearest(spline.PositionAt(at), 2)]))
                (end, at) = (spline.PositionAt(at), 1);
        for (var cell = 0; cell < terrain.Grid.Count; cell++)
            if (
                float.IsFinite(_reach[cell])
                && GroundPlane.Distance(terrain.Center(cell), end) + terrain.Cost(cell) is var distance
                && distance < least
            )
                (best, least) = (cell, distance);
        return best;
    }
}
