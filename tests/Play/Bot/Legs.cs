/*
 * Picks the direction in which the bot walks next, using a distance field that was spread from the
 * goal beforehand. The caller sets Threats, Standoff and BodyRadius and then calls Choose, which
 * collects the nearby movers and lets them predict their poses. If there is anything to avoid,
 * Cost simulates twelve directions and standing still, each held for several lengths of time
 * before the route is resumed, and the cheapest wins. Otherwise the direction along the route is
 * returned as it is.
 */
namespace Tests.Play;

/// <summary>An area that the bot prefers to stay out of, such as an enemy's reach.</summary>
internal readonly record struct Threat(Vector3 Center, float Radius, float Weight);

/// <summary>Chooses a walking direction by simulating candidates against the moving objects nearby.</summary>
internal sealed class Legs(Terrain terrain, DistanceField route)
{
    private const int Directions = 12;
    private const float Sight = 13;
    private const float HitCost = 400;

    private readonly List<Mover> _obstacles = [];
    private readonly List<Mover> _floors = [];
    private float _stride;

    public List<Threat> Threats { get; } = [];

    /// <summary>The path cost at which the bot stops approaching its goal.</summary>
    public float Standoff { get; set; }

    public float BodyRadius { get; set; }

    /// <summary>Unit length, or zero to wait.</summary>
    public Vector3 Choose(Vector3 position, float speed, Surroundings surroundings, bool dodges)
    {
        _stride = speed * Bot.Reaction;
        Gather(position, surroundings, dodges);
        var cell = terrain.CellAt(position);
        if (float.IsInfinity(route[cell]))
        {
            // Against a wall or at a ledge: return to the nearest passable cell.
            cell = terrain.Nearest(position, 2);
            if (float.IsInfinity(route[cell]))
                return Vector3.Zero;
            if (GroundPlane.Distance(terrain.Center(cell), position) > 0.55f)
                return Toward(position, terrain.Center(cell));
            // The body is close enough to a passable cell, so the simulation starts from its
            // center, where the route has a finite cost.
            position = terrain.Center(cell);
        }
        position.Y = 0;
        var best = Ahead(position);
        if (_obstacles.Count + _floors.Count + Threats.Count == 0)
            return best;
        // The route itself is the baseline. An alternative has to be cheaper by more than 0.5,
        // which keeps the bot from wavering between nearly equal directions.
        var least = Cost(position, best, 1) - 0.5f;
        // The extra pass, with i = 12, tries standing still, so a short wait of two steps competes
        // with a long one of fourteen.
        for (var i = 0; i <= Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
            var direction = i == Directions ? Vector3.Zero : new Vector3(sin, 0, cos);
            foreach (var steps in (ReadOnlySpan<int>)[2, 5, 9, Mover.Foresight])
                if (Cost(position, direction, steps) is var cost && cost < least)
                    (best, least) = (direction, cost);
        }
        return best;
    }

    public static Vector3 Toward(Vector3 from, Vector3 to) => MathUtil.Normalized((to - from) with { Y = 0 });

    private void Gather(Vector3 position, Surroundings surroundings, bool dodges)
    {
        _obstacles.Clear();
        _floors.Clear();
        foreach (var seen in surroundings.Present)
            if (seen.Role != Surroundings.Role.Switch && (seen.Mover.HasMoved || seen.Mover.IsHarmful))
                Consider(seen.Mover);
        foreach (var beam in surroundings.Beams)
            Consider(beam);

        void Consider(Mover mover)
        {
            // A mover parked far below the level is kept whatever its distance, because its
            // prediction may bring it back within the simulated steps.
            var isSwitchedOff = mover.Form.Center.Y < -50;
            if ((mover.IsHarmful && !dodges) || (!isSwitchedOff && Mover.Distance(mover.Form, position) > Sight))
                return;
            if (!mover.IsHarmful && !Terrain.IsMoving(mover))
                return;
            // Has to happen before Cost runs, which reads the predicted poses through Distance.
            mover.Predict();
            (!mover.IsHarmful && Terrain.IsFloor(mover.Form) ? _floors : _obstacles).Add(mover);
        }
    }

    /// <summary>Along the route, aimed a few cells ahead so that it doesn't zigzag.</summary>
    private Vector3 Ahead(Vector3 position)
    {
        var cell = terrain.CellAt(position);
        if (route[cell] <= Standoff)
            return Vector3.Zero;
        var aim = cell = route.Previous(cell);
        for (var step = 0; step < 4; step++)
        {
            cell = route.Previous(cell);
            // Only the point halfway to the aimed cell is tested. If it is impassable, or costs
            // over 1 more than the cell itself, the last good aim stands.
            var middle = terrain.CellAt((position + terrain.Center(cell)) / 2);
            if (!terrain.IsPassable(middle) || terrain.Cost(middle) > terrain.Cost(cell) + 1)
                break;
            aim = cell;
        }
        return Toward(position, terrain.Center(aim));
    }

    /// <summary>Simulates holding a direction for some decisions and then following the route.</summary>
    private float Cost(Vector3 position, Vector3 direction, int steps)
    {
        var cost = 0f;
        for (var step = 0; step < Mover.Foresight; step++)
        {
            if (step >= steps)
                direction = Ahead(position);
            var next = position + direction * _stride;
            // Testing the midpoint as well keeps a long stride from jumping over something thin. A
            // refused step leaves the position as it was, but its costs still count.
            if (CanEnter(next, position, step) && CanEnter((next + position) / 2, position, step))
                position = next;
            // Falls from 1 at the first step to about 0.26 at the last, so that a distant danger,
            // whose prediction is less certain, weighs less.
            var urgency = 1 - step * 0.8f / Mover.Foresight;
            // The floor at Standoff removes any gain from going nearer than that.
            cost += Math.Max(route[terrain.CellAt(position)], Standoff) * 0.2f;
            if (!HasFloor(position, step))
                cost += 3 * HitCost * urgency;
            foreach (var mover in _obstacles)
                if (
                    mover.Distance(position with { Y = 0.4f }, step)
                    < BodyRadius + mover.Margin - (mover.IsHarmful ? 0 : 0.15f)
                )
                    cost += (mover.IsHarmful ? HitCost : HitCost / 20) * urgency;
            // Grows with the depth inside the circle: 1 unit inside a threat of weight 12 adds 12
            // at the first step.
            foreach (var threat in Threats)
                cost +=
                    Math.Max(0, threat.Radius - GroundPlane.Distance(threat.Center, position))
                    * threat.Weight
                    * urgency;
        }
        return cost;
    }

    /// <summary>
    /// Harmful movers don't block here, since Cost charges for touching them. A solid one blocks
    /// only if the step doesn't increase the distance to it, so a body that already overlaps it can
    /// still back out.
    /// </summary>
    private bool CanEnter(Vector3 next, Vector3 start, int step)
    {
        if (float.IsInfinity(route[terrain.CellAt(next)]))
            return false;
        foreach (var mover in _obstacles)
            if (
                !mover.IsHarmful
                && mover.Distance(next with { Y = 0.4f }, step) is var distance
                && distance < BodyRadius
                && distance <= mover.Distance(start with { Y = 0.4f }, step)
            )
                return false;
        return true;
    }

    private bool HasFloor(Vector3 position, int step)
    {
        if (terrain.Grid.Heights[terrain.CellAt(position)] > -1.5f)
            return true;
        // Over a pit, a moving floor has to be underfoot now and also have been near two steps
        // earlier, so the bot doesn't count on a platform that arrives at the last moment.
        foreach (var floor in _floors)
            if (
                floor.Distance(position with { Y = -0.1f }, step) < 0.05f
                && floor.Distance(position with { Y = -0.1f }, Math.Max(step - 2, 0)) < 0.3f
            )
                return true;
        return false;
    }
}
