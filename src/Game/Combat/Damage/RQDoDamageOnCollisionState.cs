/*
 * On entry this state takes the hit data from its main and clears the once-only flag, and with
 * auto-stop it also starts a timer that stops the main. Each collider that enters must pass
 * CanHit. Its main is then staggered, pushed if it has a part to push, and reported through
 * RaiseHit.
 */
using System.Collections;

namespace Game;

/// <summary>Hits living mains that enter its trigger, on behalf of its spawner.</summary>
public sealed class RQDoDamageOnCollisionState : ContactHitState
{
    [Serialized]
    private List<GenericKey> _mustNotExistOnTargetTag = [];

    /// <summary>Stops the main after the delay.</summary>
    [Serialized]
    private bool _autoStop;

    [Serialized]
    private bool _onlyDamageOnce;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _autoStopDelay = 1;

    private PhysicalHitInfoDataSet _physicalHitInfoData;
    private bool _damageApplied;

    protected override void OnBBMainEnter()
    {
        _physicalHitInfoData = Main.GetDataSet<PhysicalHitInfoDataSet>();
        // Cleared on each entry, so a main that runs again can hit again.
        _damageApplied = false;
        base.OnBBMainEnter();
        if (_autoStop)
            StartRoutine(StopLater());
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.GetComponent<IMainBehaviour>() is not { } target || !CanHit(target))
            return;
        Stagger(target);
        if (PushedPart(target) is { } part)
            KnockBack(part.GetComponent<Rigidbody>(), part.Position, 1);
        var info = _physicalHitInfoData;
        // With no source set, this main stands in as both applier and source.
        if (info.SourceMain is null)
            RaiseHit(target, Main, Main);
        else
            RaiseHit(target, info.ApplierMain, info.SourceMain);
        _damageApplied = true;
    }

    private bool CanHit(IMainBehaviour target)
    {
        // The once-only limit is shared by all targets: if A is hit and B enters next, B is
        // refused.
        if (target == Main || (_onlyDamageOnce && _damageApplied))
            return false;
        foreach (var tag in _mustNotExistOnTargetTag)
            if (target.ContainsTag(tag.ID))
                return false;
        var isSpared = _physicalHitInfoData.IgnoreSourceMain && target == _physicalHitInfoData.SourceMain;
        return !isSpared && target.ContainsTag("Living");
    }

    private IEnumerator StopLater()
    {
        yield return Yielders.Get(_autoStopDelay);
        Main.StopIfNot();
    }
}
