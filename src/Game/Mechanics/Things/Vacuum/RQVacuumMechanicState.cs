using System.Collections;

namespace Game;

/// <summary>Pulls in the characters in a cone ahead, shrinks them and swallows them.</summary>
public sealed class RQVacuumMechanicState : MonoStateComponent
{
    private const float MaxLimbSpeed = 10;
    private const float SmallestScale = 0.01f;
    private const float ImpulsesPerSecond = 60;
    private const float LethalHealth = -100;

    /// <summary>A victim's scale, from the complete distance at 0 to the irreversible one at 1.</summary>
    [Serialized]
    private AnimationCurve _disappearCurve = new();

    [Serialized]
    private VantOtherDataSetGetter<CharacterDataSet> _characterDataSet = new();

    [Serialized]
    private VantOtherDataSetGetter<OrdynNumericAttributeDataSet> _health = new();

    /// <summary>Must make a ragdoll of the victim.</summary>
    [Serialized]
    private SceneObject _disablePrefab;

    /// <summary>The main at whose position and facing the cone starts.</summary>
    [Serialized]
    private VantAddressField _ownerAddress;

    [Serialized]
    private VantDataSetGetter<RQVacuumDataSet> _vacuumData = new();

    [Serialized]
    private VantDataSetGetter<RQVacuumCleanerEffectDataSet> _vacuumEffectData = new();

    [Serialized]
    private List<GenericKey> _allowedIfAnyExistTags = [];

    [Serialized]
    private List<GenericKey> _notAnyMustExistsTags = [];

    /// <summary>Raised with each swallowed main.</summary>
    [Serialized]
    private OrdynEventField<IMainBehaviour> _onVacuumSomething = new();

    private readonly Timer _fillTimer = new(1, false);

    /// <summary>The accepted characters inside the sphere.</summary>
    private readonly List<Victim> _victims = [];
    private Transform _nozzle;
    private float _radius;
    private float _previousFillValue;
    private float _desiredFillValue;

    public IMainBehaviour Owner => _ownerAddress.GetAddressMain(Main)!;

    private RQVacuumDataSet Vacuum => _vacuumData.Data;

    private RQVacuumCleanerEffectDataSet Bag => _vacuumEffectData.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _vacuumData.GetDataSet(Main);
        _vacuumEffectData.GetDataSet(Main);
        _nozzle = Owner.MovementTransform;
        _desiredFillValue = 0;
        StartFillStep(0);
        Bag.SetFillPercentage(0);
        Vacuum.Trigger.SceneObject.SetActive(true);
        _radius = ((SphereCollider)Vacuum.Trigger.Collider!).Radius;
        this.SubscribeColliders(
            Vacuum.Trigger,
            (s, other) => s.OnTriggerDetectorEnter(other),
            (s, other) => s.OnTriggerDetectorExit(other)
        );
        this.OnUpdate(s => s.Tick());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Reactivating it raises new enter events for the colliders still inside.
        Vacuum.Trigger.SceneObject.SetActive(false);
        foreach (var victim in _victims)
            victim.Land();
        _victims.Clear();
    }

    private void OnTriggerDetectorEnter(Collider other)
    {
        if (!other.GetFinalPointedColliderOwner(out var main, out _))
            return;
        Log.Info("Owner entered " + main.Name);
        if (main == Owner || !Accepts(main) || _victims.Exists(victim => victim.Main == main))
            return;
        if (_characterDataSet.GetDataSet(main).HumanoidCharacterInstance is { Rigidbodies.Count: > 0 } rig)
            _victims.Add(new(main, rig.Rigidbodies));
    }

    private void OnTriggerDetectorExit(Collider other)
    {
        if (
            !other.GetFinalPointedColliderOwner(out var main, out _)
            || _victims.Find(victim => victim.Main == main) is not { } leaver
        )
            return;
        Drop(leaver);
        _victims.Remove(leaver);
    }

    private bool Accepts(IMainBehaviour main)
    {
        var allowing = _allowedIfAnyExistTags.Find(tag => main.ContainsTag(tag.ID));
        if (allowing is not null)
            Log.Info($"Passed {main.Name} due to {allowing.ID}");
        var refusing = _notAnyMustExistsTags.Find(tag => main.ContainsTag(tag.ID));
        if (refusing is not null)
            Log.Info($"Not passed {main.Name} due to {refusing.ID}");
        return allowing is not null && refusing is null;
    }

    private void Tick()
    {
        _victims.RemoveAll(static victim => !Alive(victim.Main) || !victim.Hips.SceneObject.ActiveInHierarchy);
        for (var i = 0; i < _victims.Count; i++)
        {
            var victim = _victims[i];
            if (!IsInCone(victim))
                Drop(victim);
            else if (ApplyVacuum(victim))
            {
                _victims.RemoveAt(i--);
                victim.SetGravity(true);
                Swallow(victim.Main);
            }
        }
        _fillTimer.Tick(1);
        Bag.SetFillPercentage(MathUtil.Lerp(_previousFillValue, _desiredFillValue, _fillTimer.Percentage));
    }

    /// <summary>Tests the hips: a ragdoll leaves its root behind, and with its collider off it raises no exit from the sphere.</summary>
    private bool IsInCone(Victim victim)
    {
        var offset = (victim.Hips.Position - _nozzle.Position) with { Y = 0 };
        return MathUtil.Angle(_nozzle.Forward with { Y = 0 }, offset) <= Vacuum.VacuumAngle / 2
            && offset.Length() <= _radius + 1;
    }

    /// <summary>A victim in the irreversible stage keeps its disable.</summary>
    private void Drop(Victim victim)
    {
        victim.Land();
        if (
            victim.Stage == Stage.Confirmed
            && victim.Main.GetDataSet<OrdynDisableReceiverDataSet>() is var receiver
            && receiver.ActiveDisablePrefab == _disablePrefab
        )
            receiver.ActiveDisablePrefab = null;
        victim.Stage = Stage.Detected;
    }

    /// <summary>Returns whether the victim has arrived.</summary>
    private bool ApplyVacuum(Victim victim)
    {
        // Each frame, since the disable may run out by itself.
        victim.Main.OfferDisable(_disablePrefab);
        victim.Float();
        var distance = Vector3.Distance(victim.Hips.Position, _nozzle.Position);
        var (near, complete, force) = (
            Vacuum.IrreversibleDistance,
            Vacuum.CompleteVacuumDistance,
            Vacuum.ReversibleForceRange
        );
        if (victim.Stage != Stage.Irreversible && distance > near)
        {
            victim.Stage = Stage.Confirmed;
            Pull(victim, MathUtil.Lerp(force.Y, force.X, MathUtil.InverseLerp(near, _radius, distance)));
            return false;
        }
        victim.Stage = Stage.Irreversible;
        Pull(victim, force.Y);
        var scale = _disappearCurve.Evaluate(MathUtil.InverseLerp(complete, near, distance));
        victim.Hips.Transform.LocalScale = new Vector3(MathUtil.Lerp(SmallestScale, 1, scale));
        return distance < complete;
    }

    private void Pull(Victim victim, float impulse)
    {
        impulse *= Time.Delta * ImpulsesPerSecond;
        var nozzle = _nozzle.Position;
        foreach (var limb in victim.Limbs)
        {
            // Limited after the impulse, or a long frame would fling light limbs past the nozzle.
            var direction = MathUtil.Normalized(nozzle - limb.Position) with
            {
                Y = 0,
            };
            var velocity = limb.Velocity + direction * (impulse / limb.Mass);
            limb.Velocity = MathUtil.MoveTowards(Vector3.Zero, velocity, MaxLimbSpeed);
        }
    }

    private void Swallow(IMainBehaviour main)
    {
        // Dying ends the ragdoll, which would show the model at its original position for a frame.
        _characterDataSet.GetDataSet(main).CharacterInstance?.SetActive(false);
        _health.GetDataSet(main).Current = LethalHealth;
        // Even one who would otherwise kneel at low health.
        main.GetDataSet<OrdynLivingDataSet>().ShouldDieTrigger = true;
        StartRoutine(DeactivateOnceDead(main));
        StartFillStep(Bag.PerVacuumFillIncrease);
        _onVacuumSomething.Raise(Main, main);
    }

    private void StartFillStep(float increase)
    {
        _previousFillValue = _desiredFillValue;
        _desiredFillValue += increase;
        _fillTimer.Duration = 1 / Bag.FillSpeed;
        _fillTimer.Reset();
    }

    /// <summary>Deactivating earlier would skip the kill count and the coin drop. The routine outlives the state.</summary>
    private static IEnumerator DeactivateOnceDead(IMainBehaviour main)
    {
        do yield return null;
        while (Alive(main) && !main.GetDataSet<OrdynLivingDataSet>().IsDead);
        if (Alive(main))
            main.SceneObject.SetActive(false);
    }

    private enum Stage
    {
        Detected,
        Confirmed,
        Irreversible,
    }

    private sealed record Victim(IMainBehaviour Main, List<Rigidbody> Limbs)
    {
        public Stage Stage { get; set; }

        /// <summary>A rig lists its bodies parents first.</summary>
        public Rigidbody Hips => Limbs[0];

        /// <summary>
        /// Disables collisions for the limbs, which are expensive when a crowd converges on one point.
        /// </summary>
        public void Float()
        {
            SetColliders(false);
            SetGravity(false);
        }

        public void Land()
        {
            if (Stage == Stage.Detected)
                return;
            Hips.Transform.LocalScale = Vector3.One;
            SetColliders(!Hips.IsKinematic);
            SetGravity(true);
        }

        public void SetGravity(bool isOn)
        {
            foreach (var limb in Limbs)
                if (limb.UseGravity != isOn)
                    limb.UseGravity = isOn;
        }

        private void SetColliders(bool isEnabled)
        {
            foreach (var limb in Limbs)
                limb.GetComponent<Collider>()?.Enabled = isEnabled;
        }
    }
}
