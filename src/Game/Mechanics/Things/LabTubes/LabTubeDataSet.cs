/*
 * Holds the parts of a tube machine and the two flags that its states communicate through.
 * RQLabTubeOccupiedState fills the gauges and sets AllTubesFilled, while AgroEnemies raises an
 * event that RQAgroEnemyInTube acts on. Both outcomes shatter the glass and free the captives with
 * the methods here. HoldCaptivesState disables the captives until either flag is set, so clearing
 * their disables lasts only after that.
 */
namespace Game;

public sealed class LabTubeDataSet : MBDataSet
{
    private const float BlastForce = 1;
    private const float BlastRadius = 3;
    private const float BlastLift = 1;

    /// <summary>Filled one group after another.</summary>
    [Serialized]
    private List<FillObjects> _fillableList = [];

    /// <summary>Each carries the main of a captive.</summary>
    [Serialized]
    private List<Transform> _enemyTubeTransforms = [];

    [Serialized]
    private List<Transform> _glassTubes = [];

    /// <summary>Inactive parents of the shards.</summary>
    [Serialized]
    private List<Transform> _shatterParents = [];

    [Serialized]
    public AudioSource AudioSource;

    [Serialized]
    public AudioClip TubeBreakSound;

    private bool _agroEnemies;

    public event Action<IMainBehaviour, bool, bool>? onAgroEnemiesChanged;

    public List<FillObjects> FillableList => _fillableList;

    public List<Transform> EnemyTubeTransforms => _enemyTubeTransforms;

    public List<Transform> GlassTubes => _glassTubes;

    public List<Transform> ShatterParents => _shatterParents;

    /// <summary>
    /// Ends the filling, and from then on raising AgroEnemies no longer converts the captives.
    /// </summary>
    public bool AllTubesFilled { get; set; }

    /// <summary>The captives were released to attack the player.</summary>
    public bool AgroEnemies
    {
        get => _agroEnemies;
        set => Change(ref _agroEnemies, value, onAgroEnemiesChanged);
    }

    /// <summary>
    /// Evaluated anew on each enumeration, so captives destroyed in the meantime are skipped. Each
    /// remaining transform must carry a main.
    /// </summary>
    public IEnumerable<IMainBehaviour> Captives =>
        _enemyTubeTransforms.Where(Alive).Select(captive => captive.GetComponent<IMainBehaviour>()!);

    public void ShatterGlassTubes()
    {
        AudioSource.PlayOneShot(TubeBreakSound);
        foreach (var glass in _glassTubes)
            glass.SceneObject.SetActive(false);
        // Behind the shards and slightly above their parent, so that they fly toward the machine's
        // front. With the parent at (2, 0, 0) and forward (0, 0, 1), the blast is at (2, 0.3,
        // -0.5).
        var blastOffset = Vector3.UnitY * 0.3f - Main.MovementTransform.Forward * 0.5f;
        foreach (var parent in _shatterParents)
        {
            // Must come before the push, since an inactive body takes no force.
            parent.SceneObject.SetActive(true);
            foreach (var shard in parent.GetComponentsInChildren<Rigidbody>())
                shard.AddExplosionForce(
                    BlastForce,
                    parent.Position + blastOffset,
                    BlastRadius,
                    BlastLift,
                    ForceMode.Impulse
                );
        }
    }

    /// <summary>
    /// Removes whichever disable is active, not just the one from HoldCaptivesState.
    /// </summary>
    public void ClearCaptiveDisables()
    {
        foreach (var captive in Captives)
            captive.GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab = null;
    }

    public sealed class FillObjects
    {
        /// <summary>They grow to full scale; the first one decides when the group is full.</summary>
        [Serialized]
        public List<Transform> Fillables = [];
    }
}
