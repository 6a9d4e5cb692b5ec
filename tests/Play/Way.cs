/*
 * Measures walking distances on a grid of 0.4 metre cells, spreading from the goal by Dijkstra's
 * algorithm. The constructor does the whole search: Reach tries each neighbour, and CanStand asks
 * the physics scene for floor and free room. From and Ahead only read the finished distances, so
 * later changes in the scene go unnoticed.
 */
namespace Tests;

/// <summary>The ground that stands still, each spot knowing how far it is to walk from there to the door.</summary>
internal sealed class Way
{
    private const float Cell = 0.4f;
    private const float Room = 0.4f;
    private const float HighestStep = 0.25f;

    private readonly Dictionary<(int X, int Z), float> _distances = [];
    private readonly Dictionary<(int X, int Z), bool> _floors = [];
    private readonly HashSet<Collider> _ignored;
    private readonly Collider _door;
    private readonly float _floor;
    private readonly Collider[] _near = new Collider[16];
    private readonly RaycastHit[] _below = new RaycastHit[8];

    public Way(Vector3 goal, Collider door, float floor, HashSet<Collider> ignored)
    {
        (_door, _floor, _ignored) = (door, floor, ignored);
        var open = new PriorityQueue<(int X, int Z), float>();
        open.Enqueue(At(goal), 0);
        // The goal's cell is entered without CanStand, because the door's collider may fill it and
        // would rule it out.
        _distances[At(goal)] = 0;
        while (open.TryDequeue(out var cell, out var distance))
        {
            // A cell is queued again when a shorter way to it turns up; its older, longer entries
            // are dropped here.
            if (distance > _distances[cell])
                continue;
            for (var i = 0; i < 9; i++)
                if (i != 4)
                    Reach(open, cell, (i % 3 - 1, i / 3 - 1), distance);
        }
    }

    /// <summary>Metres to the door; infinite where nobody can stand.</summary>
    public float From(Vector3 place) => _distances.GetValueOrDefault(At(place), float.PositiveInfinity);

    /// <summary>The direction in which the door comes nearer, seen a few steps ahead.</summary>
    public Vector3 Ahead(Vector3 place)
    {
        // Looking four cells on smooths the heading. At the goal, or where no neighbour has a
        // distance, the cell stays put and the result points to its centre.
        var cell = At(place);
        for (var step = 0; step < 4; step++)
            cell = Next(cell);
        return MathUtil.Normalized(new Vector3(cell.X * Cell - place.X, 0, cell.Z * Cell - place.Z));
    }

    /// <summary>
    /// x = 1.1 gives 2.75, rounded to cell 3, whose centre lies at 1.2.
    /// </summary>
    private static (int X, int Z) At(Vector3 place) =>
        ((int)MathF.Round(place.X / Cell), (int)MathF.Round(place.Z / Cell));

    private (int X, int Z) Next((int X, int Z) cell)
    {
        var best = cell;
        var least = _distances.GetValueOrDefault(cell, float.PositiveInfinity);
        for (var i = 0; i < 9; i++)
        {
            var other = (cell.X + i % 3 - 1, cell.Z + i / 3 - 1);
            if (_distances.GetValueOrDefault(other, float.PositiveInfinity) is var distance && distance < least)
                (best, least) = (other, distance);
        }
        return best;
    }

    private void Reach(PriorityQueue<(int, int), float> open, (int X, int Z) from, (int X, int Z) step, float distance)
    {
        var cell = (X: from.X + step.X, Z: from.Z + step.Z);
        distance += Cell * MathF.Sqrt(step.X * step.X + step.Z * step.Z);
        // The cheap comparison comes first and spares the physics queries.
        if (distance >= _distances.GetValueOrDefault(cell, float.PositiveInfinity) || !CanStand(cell))
            return;
        _distances[cell] = distance;
        open.Enqueue(cell, distance);
    }

    /// <summary>
    /// Asking for floor under the four neighbours too keeps the way one cell from an edge.
    /// </summary>
    private bool CanStand((int X, int Z) cell) =>
        _distances.ContainsKey(cell)
        || HasFloor(cell)
            && HasFloor((cell.X - 1, cell.Z))
            && HasFloor((cell.X + 1, cell.Z))
            && HasFloor((cell.X, cell.Z - 1))
            && HasFloor((cell.X, cell.Z + 1))
            && HasClearance(cell);

    private bool HasFloor((int X, int Z) cell)
    {
        if (!_floors.TryGetValue(cell, out var known))
            _floors[cell] = known = SeesFloor(new Vector3(cell.X * Cell, _floor + 2, cell.Z * Cell));
        return known;
    }

    private bool SeesFloor(Vector3 above)
    {
        // Looks from 2 above the floor to 1 below it. The first hit that is not ignored decides
        // alone.
        var count = Physics.RaycastAll(above, -Vector3.UnitY, _below, 3);
        for (var i = 0; i < count; i++)
            if (!_ignored.Contains(_below[i].Collider!))
                return MathF.Abs(_below[i].Point.Y - _floor) < HighestStep;
        return false;
    }

    private bool HasClearance((int X, int Z) cell)
    {
        // The sphere's lowest point is 0.05 above the floor, so level floor is no obstacle.
        var middle = new Vector3(cell.X * Cell, _floor + Room + 0.05f, cell.Z * Cell);
        var count = Physics.OverlapSphere(middle, Room, _near, triggers: true);
        // Ordinary triggers can be walked through, but harmful ones and the door block.
        for (var i = 0; i < count; i++)
            if (!_ignored.Contains(_near[i]) && (!_near[i].IsTrigger || _near[i] == _door || Bot.IsHarmful(_near[i])))
                return false;
        return true;
    }
}
