/*
 * A single flag gates the hits: entry opens it, a raised hit closes it, and Cooldown opens it
 * again. The gate belongs to this state and not to a target, so one hit holds off everyone.
 */
using System.Collections;

namespace Game;

/// <summary>Hits a main that enters its trigger, then waits for a cooldown.</summary>
public sealed class RQDoDamageOnTrigger : ContactHitState
{
    [Serialized]
    private bool _doTagCheck;

    /// <summary>Engine tags of the colliders that count when tags are checked.</summary>
    [Serialized, TagName]
    private List<string> _damageAllowedTransformTags = [];

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _nextDamageDelay;

    private bool _canDoDamage;

    protected override void OnBBMainEnter()
    {
        _canDoDamage = true;
        base.OnBBMainEnter();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        Log.Info("Damage done to " + other.Transform, this);
        if (_doTagCheck && !_damageAllowedTransformTags.Contains(other.SceneObject.Tag))
            return;
        if (!_canDoDamage || other.GetComponent<IMainBehaviour>() is not { } target || target == Main)
            return;
        Stagger(target);
        if (PushedPart(target) is { } part)
            KnockBack(target.GetComponent<Rigidbody>(), part.Position, 0.5f);
        // A target without hittable data has already been staggered and pushed here, but it gets
        // no hit and starts no cooldown.
        if (target.TryGetDataSet<HittableDataSet>() is null)
            return;
        RaiseHit(target, Main, Main);
        // With a delay of 2, a hit at second 5 blocks further ones until about second 7.
        _canDoDamage = false;
        StartRoutine(Cooldown());
    }

    private IEnumerator Cooldown()
    {
        yield return Yielders.Get(_nextDamageDelay);
        _canDoDamage = true;
    }
}
