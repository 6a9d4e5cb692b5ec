/*
 * Drives bodies, their colliders and the Animator as one unit: every conversion goes through
 * Convert, which sets all three and then records the state. Ragdoll means non-kinematic bodies,
 * enabled colliders and a disabled Animator; normal is the reverse. The colliders are gathered
 * once at creation, so a conversion before that switches none.
 */
namespace Drevno;

/// <summary>Switches a set of bodies between animation and physics.</summary>
public sealed class RagdollController : Component
{
    [Serialized]
    private Rigidbody[] rigidbodies = [];

    [Serialized]
    private bool setKinematicOnStart;

    private List<Collider> colliders = [];

    public IReadOnlyList<Rigidbody> Rigidbodies => rigidbodies;

    public bool SetKinematicOnStart
    {
        get => setKinematicOnStart;
        set => setKinematicOnStart = value;
    }

    /// <summary>
    /// False until the first conversion too, whatever state the bodies were authored in.
    /// </summary>
    public bool ConvertedToRagdoll { get; private set; }

    public void ConvertToNormal(Vector3 inheritedVelocity) => Convert(false, inheritedVelocity);

    public void ConvertToRagdoll() => Convert(true, Vector3.Zero);

    public void ConvertToRagdoll(Vector3 inheritedVelocity) => Convert(true, inheritedVelocity);

    /// <summary>Also moves the bodies to a layer.</summary>
    public void ConvertToRagdoll(int layer, Vector3 inheritedVelocity)
    {
        Convert(true, inheritedVelocity);
        foreach (var body in rigidbodies)
            body.SceneObject.Layer = layer;
    }

    /// <summary>The bodies keep their proportions.</summary>
    public void SetTotalMass(float mass)
    {
        // Summed before the loop changes any mass, so one factor scales all: masses 1 and 3 with a
        // requested 8 give 8 / 4 = 2, hence 2 and 6.
        var total = rigidbodies.Sum(body => body.Mass);
        Log.Info("Old total mass : " + total, this);
        foreach (var body in rigidbodies)
            body.Mass *= mass / total;
    }

    /// <summary>
    /// Takes one collider per body; OfType drops the nulls of bodies without one.
    /// </summary>
    protected override void WhenCreated() =>
        colliders = [.. rigidbodies.Select(body => body.GetComponent<Collider>()).OfType<Collider>()];

    protected override void WhenStarted()
    {
        if (setKinematicOnStart)
            ConvertToNormal(Vector3.Zero);
    }

    private void Convert(bool toRagdoll, Vector3 velocity)
    {
        foreach (var body in rigidbodies)
        {
            body.IsKinematic = !toRagdoll;
            body.Velocity = velocity;
        }
        foreach (var collider in colliders)
            collider.Enabled = toRagdoll;
        GetComponent<Animator>()?.Enabled = !toRagdoll;
        ConvertedToRagdoll = toRagdoll;
    }
}
