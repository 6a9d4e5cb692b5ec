using Game;
using Jitter2.Collision;

namespace Tests.Play;

/// <summary>What the bot sees of a level's shapes, sorted by what they mean for a player.</summary>
internal sealed class Surroundings
{
    private const float HazardMargin = 0.2f;
    private const float BlastRadius = 2.5f;
    private const float ShotMargin = 0.3f;
    private const float MapMargin = 6;
    private const float BackdropSize = 60;

    /// <summary>The placeholder shape of a beam that is switched off.</summary>
    private static readonly ColliderForm Nowhere = new(new Vector3(0, -100, 0), Quaternion.Identity, Vector3.Zero, 0);

    private readonly Dictionary<Collider, Seen?> _known = [];
    private readonly List<Seen> _present = [];
    private readonly Dictionary<LineRenderer, Mover> _beams = [];
    private int _looks;

    public enum Role
    {
        /// <summary>Ground and walls.</summary>
        Scenery,

        /// <summary>Solid, but it may open, break or move away.</summary>
        Barrier,
        Hazard,

        /// <summary>A trigger that may set something off.</summary>
        Switch,
    }

    public IReadOnlyList<Seen> Present => _present;

    public IEnumerable<Mover> Beams => _beams.Values;

    /// <summary>Every main of the level that is active, as of the last second.</summary>
    public List<IMainBehaviour> Mains { get; private set; } = [];

    /// <summary>Every coin and gem as of the last second, including those spawned during play.</summary>
    public List<CoinPickUp> PickUps { get; private set; } = [];

    public static bool IsCharacter(IMainBehaviour main) =>
        main.TryGetDataSet<CharacterDataSet>() is not null && main.TryGetDataSet<FlytrapDataSet>() is null;

    /// <summary>Around everything solid, except ground that reaches to the horizon.</summary>
    public static Bounds CourseArea()
    {
        var start = RQMainGroups.Player.MovementTransform.Position;
        var (min, max) = (start, start);
        foreach (var collider in Scenes.FindComponents<Collider>(includeInactive: true))
            if (
                !collider.IsTrigger
                && collider.SceneObject.Scene == Scenes.Active
                && collider.Bounds is var bounds
                && Math.Min(bounds.Size.X, bounds.Size.Z) < BackdropSize
            )
                (min, max) = (Vector3.Min(min, bounds.Min), Vector3.Max(max, bounds.Max));
        return Bounds.FromMinMax(min - new Vector3(MapMargin), max + new Vector3(MapMargin));
    }

    /// <summary>Null for a shape that doesn't matter to where a player can walk.</summary>
    public static Role? RoleOf(Collider collider)
    {
        if (ShotMarginOf(collider) is not null)
            return Role.Hazard;
        var owner = collider.GetComponentInParent<IMainBehaviour>();
        // A car hits the player with its hull, a trigger on a dynamic body.
        if (
            collider is { IsTrigger: true, Name: "Hull" }
            && collider.GetComponentInParent<SplineRigidbodyMovement>() is not null
            && IsDangerous(collider, owner)
        )
            return Role.Hazard;
        if (
            Physics.AreLayersIgnored(collider.SceneObject.Layer, Layers.Named("Player"))
            || collider.SceneObject.Layer == Layers.Named("Sensor")
            || collider.GetComponent<RQOutLevelTriggerDamage>() is not null
            || (owner is not null && IsCharacter(owner))
            || collider.Owner is { IsKinematic: false }
        )
            return null;
        if (collider.IsTrigger)
            return IsDangerous(collider, owner) ? Role.Hazard : Role.Switch;
        var mayChange =
            owner is not null || collider.Owner is not null || collider.GetComponentInParent<Animator>() is not null;
        return mayChange && collider.GetComponentInParent<LevelDoor>() is null ? Role.Barrier : Role.Scenery;
    }

    public void Look(IMainBehaviour body)
    {
        if (_looks++ % 10 == 0)
        {
            FindMains();
            PickUps = Scenes.FindComponents<CoinPickUp>(includeInactive: true);
        }
        _present.Clear();
        PhysicsWorld.Sync();
        foreach (IDynamicTreeProxy proxy in PhysicsWorld.Simulation.DynamicTree.Proxies)
        {
            if (proxy is not ColliderShape { Collider: var collider })
                continue;
            if (!_known.TryGetValue(collider, out var seen))
                _known[collider] = seen = Classify(collider);
            if (seen is null || seen.Owner == body || IsOwnShot(seen, body))
                continue;
            // Scenery that has stood still so far is only checked now and then.
            if (seen.Role != Role.Scenery || seen.Mover.HasMoved || seen.Looks++ % 5 == 0)
                seen.Mover.Watch(collider.WorldForm());
            _present.Add(seen);
        }
        // The physics keeps its shapes in no particular order.
        _present.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        foreach (var (line, mover) in _beams)
            mover.Watch(FormOf(line));
    }

    private static bool IsOwnShot(Seen seen, IMainBehaviour body) =>
        seen.Mover.IsShot
        && (
            seen.Collider.GetComponentInParent<ProjectileMover>()?.Owner
            ?? seen.Collider.GetComponentInParent<ArrowMove>()?.Owner
            ?? seen.Collider.GetComponentInParent<Grenade>()?.Owner
        )
            is var owner
        && (owner is null || owner == body || !owner.ContainsTag("Enemy"));

    private static ColliderForm FormOf(LineRenderer line)
    {
        if (!Alive(line) || !line.IsActiveAndEnabled || line.PositionCount < 2 || line.WidthMultiplier < 0.02f)
            return Nowhere;
        var (from, to) = (line.GetPosition(0), line.GetPosition(1));
        var half = new Vector3(0, 0.5f, Vector3.Distance(from, to) / 2);
        return new ColliderForm((from + to) / 2, MathUtil.LookRotation(to - from), half, 0.05f);
    }

    private void FindMains()
    {
        Mains = Scenes.FindComponents<IMainBehaviour>();
        foreach (var main in Mains)
            if (
                main.TryGetDataSet<LaserObstacleDataSet>() is not null
                && main.Transform.GetComponentInChildren<EventSenderLaserObstacleCasting>() is null
            )
                foreach (var line in main.Transform.GetComponentsInChildren<LineRenderer>())
                    _beams.TryAdd(line, new Mover { Margin = HazardMargin });
    }

    private Seen? Classify(Collider collider)
    {
        if (RoleOf(collider) is not { } role)
            return null;
        var shotMargin = ShotMarginOf(collider);
        var mover = new Mover
        {
            Margin = shotMargin ?? (role == Role.Hazard ? HazardMargin : 0),
            IsShot = shotMargin is not null,
        };
        return new Seen(collider, role, collider.GetComponentInParent<IMainBehaviour>(), mover, _known.Count);
    }

    /// <summary>The distance to keep from a shot; null for anything else.</summary>
    private static float? ShotMarginOf(Collider collider) =>
        collider.GetComponentInParent<Grenade>() is not null ? BlastRadius
        : collider.GetComponentInParent<ProjectileMover>() is not null
        || collider.GetComponentInParent<ArrowMove>() is not null
            ? ShotMargin
        : null;

    private static bool IsDangerous(Collider trigger, IMainBehaviour? owner) =>
        owner is not null
        && owner.TryGetDataSet<AgentConditionData>() is null
        && (
            trigger.GetComponent<FlatDamagerState>() is not null
            || owner.Transform.GetComponentInChildren<FlatDamagerState>() is not null
            || owner.Transform.GetComponentInChildren<ContactHitState>() is not null
        );

    public sealed record Seen(Collider Collider, Role Role, IMainBehaviour? Owner, Mover Mover, int Order)
    {
        public int Looks { get; set; }
    }
}
