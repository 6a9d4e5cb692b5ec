using Game;

namespace Tests.Play;

public enum Moment
{
    Random,

    /// <summary>Inside a machine or a plant.</summary>
    Machine,

    /// <summary>While the mind flies into a host.</summary>
    Takeover,

    /// <summary>While a boss kneels.</summary>
    Kneeling,

    /// <summary>With one level target left.</summary>
    LastTarget,
}

/// <summary>
/// Knocks the player out once in a level: at the chosen moment, the nearest enemy or trap lands hit after hit. A level
/// that has neither is left alone.
/// </summary>
internal sealed class KnockOut
{
    /// <summary>
    /// Seconds within which a random knock-out comes; it comes earlier if the level is about to be won, or if only one
    /// enemy or trap is left.
    /// </summary>
    private const float Latest = 50;

    /// <summary>Meters from the door within which the level is about to be won: its last fight may end in one blast.</summary>
    private const float NearDoor = 30;

    /// <summary>Seconds between two checks whether a random knock-out has to come earlier.</summary>
    private const float CheckInterval = 0.4f;

    private readonly Moment _moment;
    private readonly Random _random;
    private readonly MainToMainEventSignalContainer _hit = Resources.Load<MainToMainEventSignalContainer>(
        "Combat/PhysicalHit"
    )!;
    private float _delay = -1;
    private double _nextCheck;
    private bool _isDone;

    public KnockOut(Moment moment, int seed)
    {
        (_moment, _random) = (moment, new Random(seed * 31 + (int)moment));
        GameRun.Channel("LevelLoop/KnockedOut").Register(() => _isDone |= Story is not null);
    }

    /// <summary>When and where the player was hit last in this attempt; null before.</summary>
    public string? Story { get; private set; }

    /// <summary>The next attempt begins, at the same level or the next one.</summary>
    public void Forget(bool isNextLevel)
    {
        Story = null;
        if (isNextLevel)
            (_delay, _isDone) = (-1, false);
    }

    /// <summary>Call each frame in which the player can steer.</summary>
    public void Advance(float seconds)
    {
        if (_isDone)
            return;
        if (_delay < 0)
            _delay = _random.NextSingle() * LongestDelay();
        if (!IsNow())
            return;
        _delay = Math.Max(0, _delay - Time.Delta);
        if (_delay > 0 && (_moment != Moment.Random || Time.Now < _nextCheck))
            return;
        _nextCheck = Time.Now + CheckInterval;
        var mind = RQMainGroups.Player;
        var body = mind.GetDataSet<RQPlayerDataSet>().HostMain ?? mind;
        // Some machines can't be hurt.
        if (body.TryGetDataSet<OrdynNumericAttributeDataSet>("Health") is not { } health)
            return;
        var attackers = Scenes.FindComponents<IMainBehaviour>().FindAll(main => CanHurt(main, body));
        if (attackers.Count == 0 || (_delay > 0 && attackers.Count > 1 && !IsAlmostWon()))
            return;
        _delay = 0;
        var attacker = attackers.MinBy(main => Distance(main, body))!;
        Story =
            $"{_moment} knock-out at {seconds:0.0} s, {Session.Format(body.MovementTransform.Position)}, in {body.Name}, by {attacker.Name}";
        // Until the body falls or takes no more damage.
        for (var last = float.PositiveInfinity; health.Current > 0 && health.Current < last; )
        {
            last = health.Current;
            _hit.Raise(new(attacker, attacker, body, new() { SourcePoint = attacker.MovementTransform.Position }));
        }
    }

    private static float Distance(IMainBehaviour main, IMainBehaviour body) =>
        Vector3.Distance(main.MovementTransform.Position, body.MovementTransform.Position);

    private static bool CanHurt(IMainBehaviour main, IMainBehaviour body) =>
        main != body
        && !main.ContainsTag("Player")
        && (Surroundings.IsCharacter(main) || !Planner.CanBeTaken(main))
        && main.TryGetDataSet<OrdynNumericAttributeDataSet>("Power") is { Current: > 0 }
        && main.TryGetDataSet<OrdynLivingDataSet>() is not { IsDead: true }
        && main.TryGetDataSet<AgentTargetingDataSet>()?.Allows(body) != false
        && (
            main.TryGetDataSet<AbilityTypeDataSet>("Skill") is not { } skills
            || (skills.HasCurrentAbility && skills.GetCurrentAbilityData().AbilityDamage > 0)
        );

    private float LongestDelay() =>
        _moment switch
        {
            Moment.Random => Latest,
            Moment.Machine => 2,
            Moment.Takeover => 0.2f,
            Moment.Kneeling => 1.5f,
            _ => 5,
        };

    private bool IsNow()
    {
        var mind = RQMainGroups.Player;
        var host = mind.GetDataSet<RQPlayerDataSet>().HostMain;
        return _moment switch
        {
            Moment.Machine => host is not null && !Surroundings.IsCharacter(host),
            Moment.Takeover => host is null && RQAttributes.GetBaseBodyAbilityUsage(mind).IsBusyUsingAbility,
            Moment.Kneeling => IsBossKneeling(),
            Moment.LastTarget => Bot.Level!.NotPlayerControlledOrKilledLevelTargets.Elements.Count == 1,
            _ => true,
        };
    }

    private static bool IsBossKneeling() => RQMainGroups.Boss is { } boss && boss.ContainsTag("Kneeling");

    private static bool IsAlmostWon() =>
        IsBossKneeling()
        || (
            Bot.Level!.EndAreaTrigger is { } end
            && GroundPlane.Distance(end.Transform.Position, RQMainGroups.Player.MovementTransform.Position) < NearDoor
        );
}
