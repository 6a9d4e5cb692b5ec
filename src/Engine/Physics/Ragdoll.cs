namespace Engine;

/// <summary>
/// Switches a humanoid's bones to physics. Its bodies, colliders and joints are removed from the simulation while it is
/// inactive or at rest.
/// </summary>
public sealed class Ragdoll : Component, IAuthoringStep
{
    private const float MaxSpeed = 16;
    private const float MaxAngularSpeed = 20;
    private const float RestSpeed = 0.15f;
    private const float RestSeconds = 0.5f;

    /// <summary>Time after the last push at which a ragdoll that keeps twitching or falling is stopped.</summary>
    private const float MaxSeconds = 10;

    /// <summary>The whole body's mass, in kilograms.</summary>
    [Serialized]
    private float _mass = 70;

    [Serialized, LayerName]
    private string _layer = "Ragdoll";

    /// <summary>Parents first.</summary>
    [Serialized]
    private List<RagdollLimb> _limbs = [];

    private (Transform Bone, Pose Pose)[] _restPoses = [];
    private Routine? _simulation;
    private float _timeLeft;

    /// <summary>From activation to deactivation, also while at rest.</summary>
    public bool IsActive { get; private set; }

    public bool IsSimulating => _simulation is not null;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var bones = new List<Transform>();
        foreach (var limb in _limbs)
            for (var bone = limb.Body.Transform; bone != Transform && !bones.Contains(bone); bone = bone.Parent!)
                bones.Add(bone);
        _restPoses = [.. bones.Select(bone => (bone, Pose.Of(bone)))];
    }

    protected override void WhenDisabled()
    {
        Deactivate();
        base.WhenDisabled();
    }

    /// <summary>Adds the physics components to the bones, or refits existing ones.</summary>
    public void Author() => _limbs = RagdollBuilder.Build(Transform, _mass, Layers.Named(_layer));

    /// <summary>
    /// Lets the character fall from its current pose, or wakes it from rest. The caller stops its animation.
    /// </summary>
    public void Activate()
    {
        _timeLeft = MaxSeconds;
        if (IsSimulating || !IsInPlay)
            return;
        if (!IsActive)
            AlignJoints();
        IsActive = true;
        SetSimulated(true);
        _simulation = StartRoutine(Simulate());
    }

    /// <summary>Removes the bones from the simulation and restores their rest pose.</summary>
    public void Deactivate()
    {
        if (!IsActive)
            return;
        IsActive = false;
        StopRoutine(_simulation);
        _simulation = null;
        SetSimulated(false);
        foreach (var (bone, pose) in _restPoses)
            bone.SetLocalPose(pose);
    }

    /// <summary>Adds a velocity to every limb, activating or waking the ragdoll.</summary>
    public void Push(Vector3 velocity)
    {
        Activate();
        foreach (var limb in _limbs)
            limb.Body.AddForce(velocity, ForceMode.VelocityChange);
    }

    private System.Collections.IEnumerator Simulate()
    {
        for (var still = 0f; _timeLeft > 0 && still < RestSeconds; _timeLeft -= Time.FixedDelta)
        {
            yield return Wait.PhysicsStep;
            still = LimitSpeeds() < RestSpeed ? still + Time.FixedDelta : 0;
        }
        _simulation = null;
        SetSimulated(false);
    }

    /// <summary>Clamps the limbs' speeds and returns the highest.</summary>
    private float LimitSpeeds()
    {
        var fastest = 0f;
        foreach (var limb in _limbs)
        {
            var body = limb.Body;
            var (speed, angularSpeed) = (body.Velocity.Length(), body.AngularVelocity.Length());
            if (speed > MaxSpeed)
                body.Velocity *= MaxSpeed / speed;
            if (angularSpeed > MaxAngularSpeed)
                body.AngularVelocity *= MaxAngularSpeed / angularSpeed;
            fastest = Math.Max(fastest, speed);
        }
        return fastest;
    }

    /// <summary>Straightens the bones between two limbs: joints assume their rest pose and would snap shut otherwise.</summary>
    private void AlignJoints()
    {
        Span<Quaternion> rotations = stackalloc Quaternion[_limbs.Count];
        for (var i = 0; i < _limbs.Count; i++)
            rotations[i] = _limbs[i].Body.Transform.Rotation;
        // The first is the hips, which stay where the animation has them.
        for (var i = 1; i < _restPoses.Length; i++)
            _restPoses[i].Bone.SetLocalPose(_restPoses[i].Pose);
        for (var i = 0; i < _limbs.Count; i++)
            _limbs[i].Body.Transform.Rotation = rotations[i];
    }

    private void SetSimulated(bool isSimulated)
    {
        foreach (var limb in _limbs)
        {
            limb.Body.IsKinematic = !isSimulated;
            limb.Body.Enabled = limb.Collider.Enabled = isSimulated;
            if (limb.Joint is { } joint)
                joint.Enabled = isSimulated;
        }
    }
}

internal record struct RagdollLimb
{
    [Serialized]
    public Rigidbody Body;

    [Serialized]
    public Collider Collider;

    /// <summary>Null for the hips.</summary>
    [Serialized]
    public Joint? Joint;
}
