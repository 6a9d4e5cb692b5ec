/*
 * Builds child objects with colliders from mesh vertices and records them in PlacedColliders.
 * PlaceColliders creates them, and ClearDuplicates then thins out children that lie almost on top
 * of each other. Both keep the list in step with the objects they destroy.
 */
namespace Drevno;

public enum PrimitiveType
{
    Sphere,
    Capsule,
    Cylinder,
    Cube,
    Plane,
    Quad,
}

/// <summary>Puts an invisible collider on every vertex of the mesh on its object, facing the object's center.</summary>
public sealed class PlaceColliderOnVertices : Component
{
    private const float DuplicateDistance = 0.05f;
    private const float PlaneThickness = 0.01f;

    [Serialized]
    public PrimitiveType PrimitiveType;

    /// <summary>The local scale of each collider.</summary>
    [Serialized]
    public Vector3 Scale;

    [Serialized]
    public List<Collider> PlacedColliders = [];

    /// <summary>
    /// Old colliders go before the mesh is looked up, so the list ends up empty if there is none.
    /// Without destroyOld, new colliders are added to the existing ones.
    /// </summary>
    public void PlaceColliders(bool destroyOld)
    {
        if (destroyOld)
        {
            PlacedColliders.ForEach(collider => DestroyNow(collider.SceneObject));
            PlacedColliders.Clear();
        }
        if (this.RequireComponent<MeshRenderer>()?.Mesh is not { } mesh)
            return;
        foreach (var vertex in mesh.Points)
        {
            var child = new SceneObject($"{PrimitiveType}", Transform) { Layer = SceneObject.Layer };
            (child.Transform.LocalPosition, child.Transform.LocalScale) = (vertex, Scale);
            // Needs the position set above, since the direction runs from the child to this
            // object's world position.
            child.Transform.LookAt(Transform.Position);
            PlacedColliders.Add(AddCollider(child));
        }
    }

    /// <summary>Of the children that share a position, keeps only the first.</summary>
    public void ClearDuplicates()
    {
        // Children are compared only with kept ones: at X = 0, 0.04 and 0.08 the second is
        // dropped, but the third stays because it is 0.08 from the first.
        var (kept, duplicates) = (new List<Vector3>(), new List<SceneObject>());
        foreach (var child in Transform.Children)
            if (kept.Exists(position => Vector3.Distance(position, child.Position) < DuplicateDistance))
                duplicates.Add(child.SceneObject);
            else
                kept.Add(child.Position);
        Log.Info("destroy list length " + duplicates.Count, this);
        // Runs after the loop so that the children don't change while they are enumerated.
        duplicates.ForEach(DestroyNow);
        PlacedColliders.RemoveAll(collider => !Alive(collider));
    }

    private Collider AddCollider(SceneObject child)
    {
        if (PrimitiveType == PrimitiveType.Sphere)
            return child.AddComponent<SphereCollider>();
        if (PrimitiveType is PrimitiveType.Capsule or PrimitiveType.Cylinder)
            return child.AddComponent<CapsuleCollider>();
        var box = child.AddComponent<BoxCollider>();
        // Sizes are in the child's local space, so Scale multiplies them: a Plane at scale 2 spans
        // 20 by 20.
        box.Size = PrimitiveType switch
        {
            PrimitiveType.Plane => new Vector3(10, PlaneThickness, 10),
            PrimitiveType.Quad => new Vector3(1, 1, PlaneThickness),
            _ => Vector3.One,
        };
        return box;
    }
}
