using System.Collections;

namespace Game;

/// <summary>Flies in an arc or drops, lands, shows a warning and explodes. <see cref="GrenadeDamage"/> deals the hit.</summary>
public sealed class Grenade : DirezizGameModeBehaviour, IFrameTick, ITriggerEnter
{
    private const float ArmingDelay = 0.3f;
    private const float TargetPollInterval = 0.1f;
    private const float TumbleSpeed = 100;

    /// <summary>The damage trigger, activated by the explosion.</summary>
    [Serialized]
    public SceneObject ColliderObject;

    [Serialized]
    public SceneObject? GrenadeExplosionPrefab;

    /// <summary>Shown from the landing to the explosion.</summary>
    [Serialized]
    public SceneObject? GrenadeIndicator;

    /// <summary>The layers that count as ground.</summary>
    [Serialized]
    public LayerMask layerMask;

    /// <summary>Seconds from the landing to the explosion.</summary>
    [Serialized]
    public float ExplodeDelay;

    /// <summary>The grenade is dropped instead of thrown.</summary>
    [Serialized]
    private bool _nonTargeted;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    [Serialized]
    public Rigidbody rb;

    /// <summary>Apex of the arc above the launch point.</summary>
    [Serialized]
    public float Height = 5;

    /// <summary>A throw sets this as the gravity of the whole scene.</summary>
    [Serialized]
    public float Gravity = -18;

    private SphereCollider _groundSensor;

    public Transform? Target { get; set; }

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    /// <summary>
    /// The skill's damage when thrown. The actual hit uses the owner's skill damage at the time of the explosion.
    /// </summary>
    public float Damage { get; set; }

    public MainToMainEventSignalContainer PhysicalHitEvent => _physicalHitEvent;

    protected override void OnStart()
    {
        _groundSensor = GetComponent<SphereCollider>()!;
        if (!_nonTargeted)
            Launch();
        StartRoutine(ActivateCollider());
    }

    void IFrameTick.FrameTick()
    {
        Transform.Rotate(new Vector3(TumbleSpeed * Time.Delta));
        // The marker lies on the ground and must not rotate with the grenade.
        if (GrenadeIndicator is not null)
            GrenadeIndicator.Transform.Rotation = Quaternion.Identity;
    }

    void ITriggerEnter.TriggerEnter(Contact contact)
    {
        if (contact.Own == _groundSensor && layerMask.Contains(contact.Other.SceneObject.Layer))
            StartRoutine(Land());
    }

    /// <summary>Throws the grenade at where the target is now; it just drops if the target is missing.</summary>
    public void Launch()
    {
        Physics.Gravity = new Vector3(0, Gravity, 0);
        rb.UseGravity = true;
        if (Alive(Target))
            rb.Velocity = Flight.ArcVelocity(Target.Position - rb.Position, Height, Gravity);
    }

    /// <summary>Waits for a target that is assigned late, and launches at it.</summary>
    public IEnumerator LaunchCo()
    {
        while (!Alive(Target))
        {
            yield return Yielders.Get(TargetPollInterval);
            if (Alive(Target))
                Launch();
        }
    }

    private IEnumerator ActivateCollider()
    {
        yield return Yielders.Get(ArmingDelay);
        _groundSensor.Enabled = true;
    }

    private IEnumerator Land()
    {
        GrenadeIndicator?.SetActive(true);
        yield return Yielders.Get(ExplodeDelay);
        _feedbackEvent?.Raise();
        ColliderObject.SetActive(true);
        if (Alive(GrenadeExplosionPrefab))
            GOPool?.Retrieve(GrenadeExplosionPrefab, Transform.Position with { Y = 0 }, Quaternion.Identity);
    }
}
