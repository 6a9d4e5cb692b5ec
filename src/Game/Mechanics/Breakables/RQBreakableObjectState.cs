namespace Game;

/// <summary>Swaps the model for flying fragments when its health runs out.</summary>
public sealed class RQBreakableObjectState : MonoStateComponent
{
    private const float BlastOffset = 0.5f;
    private const float BlastRadius = 3;
    private const float BlastLift = 1;

    /// <summary>Radians per second.</summary>
    private const float MaxTumble = 12;

    [Serialized]
    private AudioSource _breakAudioSource;

    /// <summary>One is picked at random.</summary>
    [Serialized]
    private List<AudioClip> _breakClips = [];

    /// <summary>The impulse on a fragment at the blast's center.</summary>
    [Serialized]
    private float _explosionForce = 0.4f;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var health = RQAttributes.GetHealth(Main);
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = !health.IsMinimum;
        this.OnMinimumReached(health, (s, _, _, _) => s.Break());
    }

    private void Break()
    {
        var data = Main.GetDataSet<RQBreakableObjectDataSet>();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        // Attacks look for a collider on the main's own object, so it cannot be part of the intact model.
        Main.GetComponent<Collider>()?.Enabled = false;
        data.NonFragmentParent.SetActive(false);
        data.FragmentParent.SetActive(true);

        var root = Main.MovementTransform;
        var center = root.Position + (Vector3.UnitY - root.Forward) * BlastOffset;
        foreach (var fragment in data.FragmentParent.GetComponentsInChildren<Rigidbody>())
        {
            fragment.AddExplosionForce(_explosionForce, center, BlastRadius, BlastLift, ForceMode.Impulse);
            fragment.AngularVelocity = Rng.InsideSphere() * MaxTumble;
        }
        if (_breakClips.Count > 0)
            _breakAudioSource.PlayOneShot(_breakClips.GetRandom());
    }
}
