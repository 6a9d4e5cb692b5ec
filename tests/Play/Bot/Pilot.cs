/*
 * Steers the bot through one attempt and presses its keys. The caller runs Look first, which
 * refreshes the surroundings and notices a change of host, and then Decide. In a stationary
 * machine Decide only operates it; otherwise it replans at intervals, presses keys, sets up the
 * limits and threats for Legs, and turns the chosen direction into stick input. Planner names the
 * goal, and the distance field spread from that goal is shared with Legs. WatchProgress closes the
 * loop by making the planner skip goals that get no nearer and by marking unseen obstacles on the
 * terrain.
 */
using Game;

namespace Tests.Play;

/// <summary>Plays one attempt at a level.</summary>
internal sealed class Pilot
{
    private const int DecisionsPerPlan = 4;
    private const float MeleeRange = 4.6f;
    private const float HealBelow = 70;

    private readonly Random _random;
    private readonly IMainBehaviour _mind = RQMainGroups.Player;
    private readonly LevelFlowDataSet _level = RQMainGroups.LevelFlowData;
    private readonly RQPlayerDataSet _player;
    private readonly Surroundings _surroundings = new();
    private readonly IVariable<float> _speedBoost = Resources
        .Load<floatCVK>("GameMode/MovementSpeedMultiplier")!
        .GetGlobal(Resources.Load<BlackboardKey>("GameMode/Blackboard")!)!;
    /// <summary>
    /// Collected once, inactive ones included, so that FindThreats only has to check which are
    /// enabled at the moment.
    /// </summary>
    private readonly List<LineRenderer> _shellRings = Scenes
        .FindComponents<LineRenderer>(includeInactive: true)
        .FindAll(line => line.SceneObject.Name == "Ring");
    private readonly Terrain _terrain;
    private readonly Planner _planner;
    private readonly DistanceField _route;
    private readonly Legs _legs;
    private int _decisions;
    private int _boxPresses;
    private IMainBehaviour? _host;
    private double _hostSince;
    private double _lastBusy;
    private double _nextPress;
    private double _dashUntil;
    /// <summary>
    /// When the current goal last came nearer or its subject lost health, with the path cost and
    /// health at that time.
    /// </summary>
    private (double Time, float Cost, float Health) _best;
    /// <summary>
    /// The anchor for detecting that the body is stuck: where it was when it last counted as
    /// moving, and when.
    /// </summary>
    private (double Time, Vector3 Position) _lastMove;

    public Pilot(Random random)
    {
        (_random, _player) = (random, _mind.GetDataSet<RQPlayerDataSet>());
        _terrain = new Terrain(Surroundings.CourseArea());
        (_planner, _route) = (new Planner(_terrain, _surroundings), new DistanceField(_terrain));
        _legs = new Legs(_terrain, _route);
    }

    public Goal Goal { get; private set; }

    public Vector3 Position => Body.MovementTransform.Position;

    private IMainBehaviour Body => _player.HostMain ?? _mind;

    public void Look()
    {
        _surroundings.Look(Body);
        // The rest runs only when the host changes. Setting the decision count to 0 forces a new
        // plan in the next Decide, and marking the host as used keeps the planner from sending the
        // bot back into the same machine.
        if (_host == _player.HostMain)
            return;
        (_host, _hostSince, _lastBusy, _decisions) = (_player.HostMain, Time.Now, Time.Now, 0);
        if (_host is not null)
            _planner.MarkUsed(_host.Transform);
    }

    public void Decide(bool isCareful)
    {
        if (_host is not null && Machines.IsRooted(_host))
        {
            Input.LeftStick = Vector2.Zero;
            Operate(_host, isCareful);
            return;
        }
        // Replans on every fourth decision, or at once when the subject of the goal is gone.
        if (_decisions++ % DecisionsPerPlan == 0 || !Alive(Goal.Subject))
            Plan(isCareful);
        PressKeys();
        _legs.BodyRadius = _host is null ? 0.3f : 0.42f;
        _legs.Standoff = Standoff();
        _legs.Threats.Clear();
        // After giving up on a door or a key, a careful player also ignores hazards until the dash
        // ends.
        var dodges = isCareful && Time.Now > _dashUntil;
        if (dodges)
            FindThreats();
        var direction = _legs.Choose(Position, Speed(), _surroundings, dodges);
        WatchProgress(direction);
        Steer(direction);
    }

    private static Ability? AbilityOf(IMainBehaviour main) =>
        main.TryGetDataSet<AbilityTypeDataSet>("Skill") is { HasCurrentAbility: true } skills
            ? skills.GetCurrentAbilityData()
            : null;

    private static AbilityUsageDataSet? UsageOf(IMainBehaviour main) =>
        AbilityOf(main)?.BodyType is { } slot ? main.TryGetDataSet<AbilityUsageDataSet>(slot.ID) : null;

    private void Plan(bool isCareful)
    {
        // The terrain has to be current before the planner measures paths on it.
        _terrain.Update(_surroundings, avoidsHazards: isCareful);
        var goal = _planner.Choose(Position, isThorough: isCareful);
        // Infinite values make the next WatchProgress count as progress, so a new goal starts with
        // its full patience.
        if (goal != Goal)
            _best = (Time.Now, float.PositiveInfinity, float.PositiveInfinity);
        Goal = goal;
        // Spread from the goal and not from the player, so that stepping to the previous cell
        // leads toward the goal.
        _route.Spread(_planner.CellOf(goal), until: _terrain.Nearest(Position, 2));
    }

    /// <summary>In a machine that doesn't move: uses its button while enemies are around, and then leaves.</summary>
    private void Operate(IMainBehaviour machine, bool isCareful)
    {
        const float Longest = 14;
        const float Idle = 4;
        var isCannon = Machines.IsCannon(machine);
        if (Enemies().Any(enemy => GroundPlane.Distance(enemy.MovementTransform.Position, Position) < 9))
            _lastBusy = Time.Now;
        if (Time.Now < _nextPress || Time.Now < _hostSince + 0.5)
            return;
        _nextPress = Time.Now + 0.7 + _random.NextDouble() * 0.6;
        // A careful player leaves after 14 seconds, a careless one after 1, and both once no enemy
        // has been within 9 units for 4 seconds. A cannon is exempt: it gets Space at every press,
        // whatever the time.
        var isDone = Time.Now > _hostSince + (isCareful ? Longest : 1) || Time.Now > _lastBusy + Idle;
        Bot.Press(isDone && !isCannon ? Key.E : Key.Space);
    }

    private void PressKeys()
    {
        var distance = GroundPlane.Distance(Goal.Position, Position);
        var isLessonDue =
            _level.IsKillHostButtonTutorial && _level.NotPlayerControlledOrKilledLevelTargets.Elements.Count == 0;
        // Being in a host keeps the bot from entering a machine, so it leaves the host when it is
        // near one.
        var isAtThing = Goal.Errand == Errand.Thing && distance < 3.2f;
        // A machine can't win at the door.
        var isAtDoor = Goal.Errand == Errand.Door && distance < 2.5f && !Surroundings.IsCharacter(Body);
        if (Time.Now < _nextPress)
            return;
        if (
            _host is not null
            && Time.Now > _hostSince + 0.5
            && (isAtThing || isAtDoor || (isLessonDue && Goal.Errand is Errand.Door or Errand.Frontier))
        )
        {
            Bot.Press(Key.E);
            _nextPress = Time.Now + 0.5;
        }
        else if (Goal.Errand == Errand.LootBox && Goal.Main!.GetDataSet<LootBoxDataSet>().PlayerNearby)
        {
            // One visit takes three turns, half a second apart. With _boxPresses at 0 the first
            // only waits; at 1 the second presses D2 if health is below 70; at 2 the third presses
            // D1 and marks the box as used. The counter isn't reset between boxes, so an
            // interrupted visit continues at the next box where it stopped.
            _nextPress = Time.Now + 0.5;
            if (_boxPresses++ % 3 == 0)
                return;
            var isHealing = _boxPresses % 3 == 2;
            if (!isHealing || RQAttributes.GetHealth(_mind).Current < HealBelow)
                Bot.Press(isHealing ? Key.D2 : Key.D1);
            if (!isHealing)
                _planner.MarkUsed(Goal.Subject);
        }
    }

    private IEnumerable<IMainBehaviour> Enemies() =>
        _surroundings.Mains.Where(main =>
            Alive(main)
            && main.ContainsTag("Enemy")
            && main.Transform.SceneObject.ActiveInHierarchy
            && main.TryGetDataSet<OrdynLivingDataSet>() is { IsDead: false }
        );

    /// <summary>
    /// The result is a speed that Legs multiplies by the reaction time to get its stride; 5 stands
    /// in when the body has no such attribute.
    /// </summary>
    private float Speed() =>
        Body.TryGetDataSet<OrdynNumericAttributeDataSet>("MoveSpeed") is { } speed
            ? speed.Current * _speedBoost.Value * Time.FixedDelta
            : 5;

    /// <summary>
    /// Returned as a path cost, which Legs compares with the route. It is 0, meaning walk right up,
    /// for anything but a person, when something blocks the line of sight, and for a kneeling
    /// person.
    /// </summary>
    private float Standoff()
    {
        if (Goal is not { Errand: Errand.Person, Main: { } person })
            return 0;
        var eye = Position with { Y = 0.75f };
        var way = Goal.Position with { Y = 0.9f } - eye;
        if (
            Physics.Raycast(eye, way, way.Length(), LayerMask.Of("Default", "Obstacle"))
            || person.ContainsTag("Kneeling")
        )
            return 0;
        if (_host is null)
            return Planner.CanBeTaken(person) ? 1.5f : 6;
        // An ability range of 10 gives 7, or 2.5 against the boss; a host without an ability gives
        // 0.
        var standoff = AbilityOf(_host)?.AbilityRange * 0.7f ?? 0;
        // A host attacks the nearest enemy, and the boss's guards respawn forever.
        return person == RQMainGroups.Boss ? Math.Min(standoff, 2.5f) : standoff;
    }

    /// <summary>Stays out of the reach of those who fight up close, unless it is about to strike or take them.</summary>
    private void FindThreats()
    {
        foreach (var ring in _shellRings)
            if (Alive(ring) && ring.IsActiveAndEnabled)
                _legs.Threats.Add(new Threat(ring.Transform.Position, 2.8f, 12));
        var usage = UsageOf(Body);
        // A cooldown about to end counts as ready, since the bot needs a moment to close in.
        var isReady = usage is null || usage.GlobalCooldown < 0.25f;
        var isRanged = _host is not null && AbilityOf(_host) is { AbilityRange: > MeleeRange };
        // A short-ranged weapon has to come inside the enemy's reach.
        var widest = isRanged ? AbilityOf(_host!)!.Value.AbilityRange - 0.4f : float.PositiveInfinity;
        // The reach is capped at melee range plus 1, so an enemy with range 10 gets a circle of
        // 5.6. If the bot's own range is 5, the circle shrinks to 4.6, from whose edge its attack
        // still lands.
        foreach (var enemy in Enemies())
        {
            var position = enemy.MovementTransform.Position;
            if (
                GroundPlane.Distance(position, Position) > 9
                || enemy.ContainsTag("Kneeling")
                || AbilityOf(enemy) is not { } ability
            )
                continue;
            var isHostile = enemy.TryGetDataSet<AgentTargetingDataSet>()?.CurrentTarget is not null;
            var isStriking = UsageOf(enemy) is { IsBusyUsingAbility: true };
            var canBeTaken = _host is null && isReady && Planner.CanBeTaken(enemy);
            var isHunted = _host is not null && enemy == RQMainGroups.Boss && ability.AbilityRange > MeleeRange;
            // In a host with a short range and a ready ability, enemies add no threat at all,
            // which lets the bot go in and strike. While the ability recovers, they do again.
            if (isHostile && !canBeTaken && !isHunted && (!isReady || isRanged || _host is null))
                _legs.Threats.Add(
                    new Threat(
                        position,
                        Math.Min(Math.Min(ability.AbilityRange, MeleeRange) + 1, widest),
                        isStriking ? 2 : 0.6f
                    )
                );
        }
    }

    /// <summary>Abandons a goal without progress, and records the position of the obstacle that the map lacks.</summary>
    private void WatchProgress(Vector3 direction)
    {
        var cost = _route[_terrain.Nearest(Position, 2)];
        var health = Goal.Main?.TryGetDataSet<OrdynNumericAttributeDataSet>("Health")?.Current ?? 0;
        var canMove = Body.GetDataSet<OrdynMovementDataSet>().CanMove;
        // Progress is a path cost lower by more than 0.5, or any loss of health by the subject, so
        // a long fight on one spot isn't abandoned.
        if (cost < _best.Cost - 0.5f || health < _best.Health)
            _best = (Time.Now, cost, health);
        // A switch that has been reached gets only half a second, since standing on it longer
        // tells nothing new.
        var patience = Goal.Errand switch
        {
            Errand.Switch when cost < 0.5f => 0.5f,
            Errand.Coin or Errand.LootBox or Errand.Frontier => 3,
            _ => 8,
        };
        if (Time.Now > _best.Time + patience)
        {
            _planner.Skip(
                Goal,
                Goal.Errand switch
                {
                    Errand.Coin or Errand.LootBox => 1000,
                    Errand.Switch or Errand.Thing => 30,
                    _ => 12,
                }
            );
            // Without a safe window, run through as a player would.
            (_best.Time, _dashUntil) = (Time.Now, Goal.Errand is Errand.Door or Errand.Key ? Time.Now + 1.5 : 0);
        }
        // Standing still on purpose, being unable to move or using an ability doesn't count as
        // stuck, and neither does having moved over 0.5 from the anchor.
        if (
            direction == Vector3.Zero
            || !canMove
            || UsageOf(Body) is { IsBusyUsingAbility: true }
            || GroundPlane.Distance(Position, _lastMove.Position) > 0.5f
        )
            _lastMove = (Time.Now, Position);
        else if (Time.Now > _lastMove.Time + 1.2)
        {
            // After 1.2 seconds of pushing without effect, marks the spot just ahead; restarting
            // the clock allows another mark if the bot stays stuck.
            _terrain.Bump(Position + direction * 0.9f);
            _lastMove.Time = Time.Now;
        }
    }

    private void Steer(Vector3 direction)
    {
        if (_host is not null && Machines.Rolls(_host))
        {
            const float RollingSpeed = 5;
            // The stick acts as a force here, so it has to point along the missing velocity. At
            // 4.5 in the wanted direction the push is 0.5; at 7 it is -2, limited to -1, which
            // brakes.
            var push =
                direction * RollingSpeed - _host.GetDataSet<OrdynMovementDataSet>().Rigidbody.Velocity with { Y = 0 };
            direction = push / Math.Max(push.Length(), 1);
        }
        // Adds noise, since human input is imprecise.
        var (sin, cos) = MathF.SinCos((_random.NextSingle() - 0.5f) * 0.12f);
        // The angle lies within 0.06 radians, about 3.4 degrees, to either side.
        var stick = Bot.StickToward(direction);
        Input.LeftStick = new Vector2(stick.X * cos - stick.Y * sin, stick.X * sin + stick.Y * cos);
    }
}
