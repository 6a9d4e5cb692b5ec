using System.Collections;

namespace Game;

/// <summary>
/// One pooled cluster of spikes. While armed, it hits every main that enters, except its owner and the mind that has
/// left that owner.
/// </summary>
public sealed class SpikeFissure : DirezizGameModeBehaviour, ISceneObjectPoolReturnedListener
{
    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    [Serialized]
    private GOPoolMember _goPoolMember;

    /// <summary>Carries a <see cref="MainTriggerDetector"/>.</summary>
    [Serialized]
    private SceneObject _detectorObject;

    /// <summary>For the eruption's animation and effects.</summary>
    [Serialized]
    private EngineEvent _onBegin = new();

    /// <summary>Seconds.</summary>
    [Serialized]
    public float LifeTime;

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _detectorObject.SetActive(false);
        _detectorObject.GetComponent<MainTriggerDetector>()!.onTriggerEnterMain += Hit;
    }

    void ISceneObjectPoolReturnedListener.OnReturnedToSceneObjectPool() => _detectorObject.SetActive(false);

    public void Begin()
    {
        _detectorObject.SetActive(true);
        _onBegin.Invoke();
        StartRoutine(ReturnRoutine());
    }

    private void Hit(IMainBehaviour target)
    {
        var isOwnSide = target == RQMainGroups.Player && Alive(Owner) && !Owner.ContainsTag("Enemy");
        if (target != Owner && !isOwnSide)
            _physicalHitEvent.Raise(new(Applier, Owner, target, new() { SourcePoint = Transform.Position }));
    }

    private IEnumerator ReturnRoutine()
    {
        yield return Yielders.Get(LifeTime);
        _goPoolMember.ReturnPool();
    }
}
