namespace Game;

/// <summary>Keeps flames playing on its main while it has the tag "Burning". Removing the tag does not stop them.</summary>
public sealed class RQBurningCheckState : MonoStateComponent
{
    private const string BurningTag = "Burning";

    [Serialized]
    private SceneObject _burningFX;

    private SceneObject? _burningFxInstance;
    private ParticleSystem? _burningParticle;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.Burn());
    }

    private void Burn()
    {
        if (!Main.ContainsTag(BurningTag))
            return;
        if (!IsOnMain(_burningFxInstance))
        {
            _burningFxInstance = GOPool?.Retrieve(_burningFX, Main.MovementTransform.Position, Quaternion.Identity);
            _burningFxInstance?.Transform.SetParent(Main.MovementTransform);
            _burningParticle = _burningFxInstance?.GetComponent<ParticleSystem>();
        }
        else if (_burningParticle is { IsPlaying: false })
        {
            _burningParticle.Play();
        }
    }

    /// <summary>False once the flames have returned to their pool, which may have handed them out again.</summary>
    private bool IsOnMain(SceneObject? flames) =>
        Alive(flames) && flames.ActiveSelf && flames.Transform.Parent == Main.MovementTransform;
}
