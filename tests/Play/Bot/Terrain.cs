/*
 * Sorts the shapes of each look into a cost map for walking. Update rebuilds costs and barred
 * cells from scratch, gathers the fixed shapes and rescans the grid only when their hash changes,
 * while MarkFerry and Bump leave marks that outlive the call. Cost, IsPassable and Nearest merely
 * combine these arrays, which share one index, z * Grid.Width + x, so they answer as of the last
 * Update and any Bump since.
 */
namespace Tests.Play;

/// <summary>
/// The bot's map: a navigation grid of the level's fixed ground and walls, on which closed doors, hazards and moving
/// floors are not obstacles but extra costs.
/// </summary>
internal sealed class Terrain
{
    public const float BodyRadius = 0.45f;

    /// <summary>Extra cost of a meter through a barrier.</summary>
    public const float BarrierCost = 40;

    private const float CellSize = 0.4f;
    private const float StepHeight = 0.3f;
    private const float HazardCost = 20;
    private const float LedgeCost = 2;

    /// <summary>Decisions after which something that has moved counts as static again.</summary>
    private const int Settled = 25;

    private readonly Bounds _area;
    private readonly float[] _costs;
    private readonly float[] _bumps;
    private readonly bool[] _ledges;
    /// <summary>
    /// Set by MarkFerry and not reset, so a cell stays passable after the moving floor has gone on.
    /// </summary>
    private readonly bool[] _ferried;
    private readonly bool[] _barred;
    private readonly List<Solid> _fixed = [];
    private int _fixedHash;

    public Terrain(Bounds area)
    {
        _area = area;
        Grid.Resize(area, CellSize);
        (_costs, _bumps) = (new float[Grid.Count], new float[Grid.Count]);
        (_ledges, _ferried, _barred) = (new bool[Grid.Count], new bool[Grid.Count], new bool[Grid.Count]);
    }

    public CellGrid Grid { get; } = new();

    /// <summary>
    /// The top must lie within 0.3 of height 0 on either side: a slab topping out at 0.2 is floor,
    /// a crate at 1 is not, nor is the bottom of a pit at -2.
    /// </summary>
    public static bool IsFloor(in ColliderForm form) => MathF.Abs(new Solid(form).Bounds.Max.Y) < StepHeight;

    public static bool IsMoving(Mover mover) => mover is { HasMoved: true, StillFor: < Settled };

    public int CellAt(Vector3 position) => Grid.CellAt(GroundPlane.ToPlane(position));

    public Vector3 Center(int cell) => GroundPlane.ToWorld(Grid.Center(cell));

    public bool IsPassable(int cell) => HasGround(cell) || _ferried[cell];

    /// <summary>False where only a moving floor passes.</summary>
    public bool HasGround(int cell) => Grid.Walkable[cell] && Grid.Heights[cell] is > -1.5f and < 0.9f;

    public bool IsBarred(int cell) => _barred[cell];

    /// <summary>
    /// A plain cell costs 1; one beside a drop and in reach of a static hazard costs 1 + 20 + 2 =
    /// 23 while hazards are avoided.
    /// </summary>
    public float Cost(int cell) => 1 + _costs[cell] + _bumps[cell] + (_ledges[cell] ? LedgeCost : 0);

    /// <summary>The nearest passable cell within a distance, or -1.</summary>
    public int Nearest(Vector3 position, float within, bool mayBeBarred = true)
    {
        var (best, least) = (-1, within);
        var range = Grid.Cover(new Bounds(position, Vector3.Zero), within);
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
        {
            var (cell, distance) = (
                z * Grid.Width + x,
                Vector2.Distance(Grid.Center(x, z), GroundPlane.ToPlane(position))
            );
            if (distance < least && IsPassable(cell) && (mayBeBarred || !_barred[cell]))
                (best, least) = (cell, distance);
        }
        return best;
    }

    /// <summary>Raises the cost of a position at which the bot got stuck.</summary>
    public void Bump(Vector3 position) =>
        ForCells(
            new Solid(new(position with { Y = 0.5f }, Quaternion.Identity, Vector3.Zero, 0.4f)),
            0.3f,
            cell => _bumps[cell] += 15
        );

    public void Update(Surroundings surroundings, bool avoidsHazards)
    {
        Array.Clear(_costs);
        Array.Clear(_barred);
        _fixed.Clear();
        var hash = 0;
        foreach (var seen in surroundings.Present)
        {
            if (seen.Role == Surroundings.Role.Switch || seen.Mover.IsShot)
                continue;
            var solid = new Solid(seen.Mover.Form);
            var isFloor = seen.Role != Surroundings.Role.Hazard && IsFloor(solid.Form);
            // Whatever is moving now adds no cost here, hazards included; a moving floor is marked
            // as a ferry instead.
            if (IsMoving(seen.Mover))
            {
                if (isFloor)
                    MarkFerry(solid);
            }
            else if (seen.Role == Surroundings.Role.Hazard)
                ForCells(solid, BodyRadius + 0.1f, cell => _costs[cell] += avoidsHazards ? HazardCost : 0);
            else if (isFloor || (seen.Role == Surroundings.Role.Scenery && !seen.Mover.HasMoved))
            {
                // A floor joins the scan even if it once moved, whereas other scenery that has
                // moved ends up in the barrier branch below.
                _fixed.Add(solid);
                // Present is sorted by Order, which keeps this order-dependent hash stable between
                // looks. The distance from the origin is cut to tenths, so a center going from
                // 5.02 to 5.08 causes no rescan.
                hash = hash * 31 + seen.Order + (int)(solid.Form.Center.Length() * 10);
            }
            else
                ForCells(solid, BodyRadius, cell => (_costs[cell], _barred[cell]) = (BarrierCost, true));
        }
        if (hash != _fixedHash)
            Scan();
        _fixedHash = hash;
    }

    private void Scan()
    {
        var solids = _fixed.OrderBy(solid => solid.Bounds.Min.Y).ToArray();
        new GridScanner(Grid, BodyRadius, 1.7f, StepHeight, 0).Scan(solids, _area);
        var (heights, width) = (Grid.Heights, Grid.Width);
        // Two rows at either end are skipped, since a lookup two rows away would leave the array.
        // Two cells are 0.8 m: a cell at height 0 is a ledge if one of the four cells there lies
        // below -1.
        for (var cell = 2 * width; cell < Grid.Count - 2 * width; cell++)
            _ledges[cell] =
                Math.Min(
                    Math.Min(heights[cell - 2], heights[cell + 2]),
                    Math.Min(heights[cell - 2 * width], heights[cell + 2 * width])
                )
                < heights[cell] - 1;
    }

    private void MarkFerry(in Solid floor)
    {
        var range = Grid.Cover(floor.Bounds, 0.8f);
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
        {
            var cell = z * Grid.Width + x;
            // The margin joins it to the ledge beside it.
            var reach = Grid.Heights[cell] > -1 ? 0.8f : 0.15f;
            // Or-ing only adds cells, so over many updates the marks trace the floor's whole
            // route.
            _ferried[cell] |=
                !Grid.Blocked[cell]
                && Grid.Heights[cell] < StepHeight
                && floor.Touches(Grid.Center(x, z), -0.2f, 0, reach);
        }
    }

    private void ForCells(in Solid solid, float radius, Action<int> action)
    {
        // A shape whose top is below 0.05 changes no cell, so a flat hazard or barrier costs
        // nothing.
        if (solid.Bounds.Max.Y < 0.05f)
            return;
        var range = Grid.Cover(solid.Bounds, radius);
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
            if (solid.Touches(Grid.Center(x, z), 0.4f, 1.3f, radius))
                action(z * Grid.Width + x);
    }
}
