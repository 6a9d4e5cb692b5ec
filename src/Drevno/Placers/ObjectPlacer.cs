namespace Drevno;

/// <summary>
/// An authoring tool that lays out copies of a template as its children. Call its operations in order.
/// </summary>
public abstract class ObjectPlacer : Component
{
    /// <summary>Choose each copy at random from <see cref="objectTemplates"/>.</summary>
    [Serialized]
    private bool useMultipleTemplates;

    [Serialized]
    private SceneObject? objectTemplate;

    [Serialized]
    private SceneObject[] objectTemplates = [];

    private IReadOnlyList<Vector3> positions = [];

    /// <summary>Replaces all children with one copy per position; they are not placed yet.</summary>
    public virtual void InstantiateObjects()
    {
        Clear();
        positions = CreatePositions();
        for (var i = 0; i < positions.Count; i++)
        {
            if ((useMultipleTemplates ? objectTemplates.GetRandom() : objectTemplate) is not { } template)
            {
                Log.Error($"{Name} has no template to place", this);
                return;
            }
            Instantiate(template, Transform);
        }
    }

    public void Clear()
    {
        for (var i = Transform.ChildCount - 1; i >= 0; i--)
            DestroyNow(Transform.GetChild(i).SceneObject);
    }

    public virtual void SetPositions()
    {
        if (positions.Count == 0)
            positions = CreatePositions();
        for (var i = 0; i < Math.Min(positions.Count, Transform.ChildCount); i++)
            Transform.GetChild(i).LocalPosition = positions[i];
    }

    public abstract void SetRotations();

    protected abstract IReadOnlyList<Vector3> CreatePositions();
}
