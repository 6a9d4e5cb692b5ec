using System.Collections;

namespace Game;

/// <summary>The mind flies into its target and makes it the host.</summary>
/// <param name="rate">Fraction of the remaining distance that it covers per second.</param>
public abstract class MindFlightAbilityState(float rate, float arrivalDistance) : OccupyAbilityState
{
    private float _blobParticleGravityStore;
    private bool _isFlying;

    private ParticleSystem Blob => Player.BlobParticle!;

    /// <summary>The end door may catch the mind just as it takes off.</summary>
    private static bool IsPlayOver => RQMainGroups.LevelFlowData is { IsEndingOrEnded: true };

    private bool CanEnterTarget => LockedTarget is not null && !IsPlayOver;

    /// <summary>Runs just before the flight, when there is a target.</summary>
    protected virtual void OnTakeOff() { }

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        if (LockedTarget is not { } target)
            yield break;
        TakeOff();
        var spine = BeginFlight(target);
        // Tracked locally, because a host that survived the kill request keeps pulling the mind back.
        var position = MoveTransform.Position;
        while (CanEnterTarget && Vector3.Distance(position, spine.Position) > arrivalDistance)
        {
            Hold();
            var fraction = Math.Min(Time.Delta * rate, 1);
            MoveTransform.Position = position = Vector3.Lerp(position, spine.Position, fraction);
            Blob.Transform.Position = Vector3.Lerp(Blob.Transform.Position, spine.Position, fraction);
            yield return null;
        }
        if (!CanEnterTarget)
            yield break;
        Blob.SceneObject.SetActive(false);
        yield return null;
        if (CanEnterTarget)
            Enter(target);
    }

    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        if (!_isFlying)
            return;
        _isFlying = false;
        Rigidbody.UseGravity = true;
        Blob.Transform.SetParent(MoveTransform);
        (Blob.Transform.LocalPosition, Blob.Gravity) = (Vector3.Zero, _blobParticleGravityStore);
        Blob.SceneObject.SetActive(!Player.InsideHost);
        if (Player.InsideHost)
            return;
        Character!.Collider!.Enabled = true;
        MovementData.CanMove = !IsPlayOver;
    }

    private void TakeOff()
    {
        _isFlying = true;
        (Rigidbody.UseGravity, Rigidbody.Velocity) = (false, Vector3.Zero);
        (_blobParticleGravityStore, Blob.Gravity) = (Blob.Gravity, 0);
        Blob.SceneObject.SetActive(true);
        Blob.Transform.SetParent(null);
        OnTakeOff();
        Hold();
    }

    /// <summary>Called every frame, because leaving a host re-enables both.</summary>
    private void Hold() => (Character!.Collider!.Enabled, MovementData.CanMove) = (false, false);

    private void Enter(IMainBehaviour host)
    {
        Hold();
        Blob.SceneObject.SetActive(false);
        host.GetDataSet<AgentConditionData>().Occupied = true;
        Player.HostMain = host;
        MoveTransform.SetParent(host.GetDataSet<OrdynMovementDataSet>().MoveTransform);
    }
}

/// <summary>Takes over a host while the mind has no host.</summary>
public sealed class InhaleAbilityState() : MindFlightAbilityState(rate: 12, arrivalDistance: 0.4f);

/// <summary>The mind leaves its host and flies on into the next.</summary>
public sealed class SwitchHostAbilityState() : MindFlightAbilityState(rate: 9, arrivalDistance: 0.5f)
{
    /// <summary>Raised at takeoff, to leave the current host.</summary>
    [Serialized]
    public EventSignalContainer KillHostRequestEvent;

    protected override void OnTakeOff() => KillHostRequestEvent.Raise();
}
