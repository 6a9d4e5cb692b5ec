namespace Drevno;

/// <summary>Fills a grid of cells that is centered on its object.</summary>
public sealed class GridObjectPlacer : ObjectPlacer
{
    /// <summary>The number of objects along X; depth and height count them along Z and Y.</summary>
    [Serialized]
    private int width = 1;

    [Serialized]
    private int depth = 1;

    [Serialized]
    private int height = 1;

    /// <summary>The edge length of a cell.</summary>
    [Serialized]
    private float gridSize = 1;

    [Serialized]
    private float objectScale = 1;

    [Serialized]
    private bool randomizePosition;

    /// <summary>Each object moves by up to plus or minus this vector.</summary>
    [Serialized]
    private Vector3 randomizedPositionVector;

    [Serialized]
    private bool randomizeRotation;

    /// <summary>Each object rotates by up to plus or minus these degrees.</summary>
    [Serialized]
    private Vector3 randomizedRotationVector;

    /// <summary>Ordered by height, then depth, then width.</summary>
    public Vector3[] ConstructLocalPositions(bool randomize)
    {
        var center = new Vector3(width - 1, height - 1, depth - 1) / 2;
        var cells = new List<Vector3>();
        for (var y = 0; y < height; y++)
        for (var z = 0; z < depth; z++)
        for (var x = 0; x < width; x++)
            cells.Add((new Vector3(x, y, z) - center) * gridSize);
        var positions = cells.ToArray();
        if (randomize)
            Waypoints.Scatter(positions, randomizedPositionVector);
        return positions;
    }

    public override void SetPositions()
    {
        base.SetPositions();
        Transform.ForEachChild(child => child.LocalScale = new Vector3(objectScale));
    }

    public override void SetRotations()
    {
        if (randomizeRotation)
            Transform.ForEachChild(child => child.LocalEulerAngles = randomizedRotationVector * Rng.Range(-1f, 1f));
    }

    protected override IReadOnlyList<Vector3> CreatePositions() => ConstructLocalPositions(randomizePosition);
}
