/*
 * Builds colliders and bodies for physics tests and compares poses with a tolerance. Body goes
 * through Solid, so the collider is already on the object when the Rigidbody is added to it.
 */
namespace Tests;

/// <summary>Helpers for adding colliders and bodies to an empty world.</summary>
public abstract class PhysicsTest : EngineTest
{
    protected static T Solid<T>(string name, Vector3 position, Transform? parent = null)
        where T : Collider
    {
        var created = new SceneObject(name, parent);
        created.Transform.Position = position;
        return created.AddComponent<T>();
    }

    protected static Rigidbody Body<T>(string name, Vector3 position, Transform? parent = null)
        where T : Collider => Solid<T>(name, position, parent).SceneObject.AddComponent<Rigidbody>();

    /// <summary>A floor whose top is at height 0.</summary>
    protected static BoxCollider Ground()
    {
        var ground = Solid<BoxCollider>("ground", new Vector3(0, -0.5f, 0));
        ground.Size = new Vector3(100, 1, 100);
        return ground;
    }

    protected static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{actual} instead of {expected}");

    /// <summary>
    /// The absolute value lets q and -q count as equal, since both describe the same rotation. The
    /// dot product is the cosine of half the angle between them, so 0.9999 tolerates about 1.6
    /// degrees.
    /// </summary>
    protected static void Near(Quaternion expected, Quaternion actual) =>
        Assert.True(MathF.Abs(Quaternion.Dot(expected, actual)) > 0.9999f, $"{actual} instead of {expected}");
}
