namespace Vantor;

/// <summary>Sweeps a weapon's box while a window is open and reports each main that it reaches once per window.</summary>
public sealed class OrdynMomentWindowWeaponHitDetectionState : OrdynMomentWindowState
{
    /// <summary>How many of the box's latest poses are tested every frame.</summary>
    [Serialized]
    private int _detectorCount = 5;

    [Serialized]
    private LayerMask _layerMask;

    /// <summary>Colliders with these engine tags are skipped.</summary>
    [Serialized, TagName]
    private List<string> _acceptedGOTags = [];

    [Serialized]
    private int _hitBufferSize = 500;

    [Serialized]
    private VantDataSetGetter<OrdynWeaponDamagingTransformData> _weaponTransform = new();

    [Serialized]
    private MainToMainEventSignalContainer _weaponHitEvent;

    private readonly HashSet<IMainBehaviour> _hitObjectsLatestWindow = [];
    private readonly List<TransformInfo> _detectionTransforms = [];
    private Collider[] _hitBuffer = [];
    private Vector3 _lastCenterPoint;
    private Vector3 _lastPoint;

    private OrdynWeaponDamagingTransformData Weapon => _weaponTransform.Data;

    protected override void OnInitialize(IScriptableObjectPool? pool) => _hitBuffer = new Collider[_hitBufferSize];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _weaponTransform.GetDataSet(Main);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Forget();
    }

    protected override void OnLatestWindowChanged() => Forget();

    protected override void OnUpdate()
    {
        RecordPose();
        // Iterate by index, because a hit may exit the state, which clears the list.
        for (var i = 0; i < _detectionTransforms.Count; i++)
        {
            var (position, rotation, halfExtents) = _detectionTransforms[i];
            var count = Physics.OverlapBox(position, halfExtents, rotation, _hitBuffer, _layerMask);
            for (var hit = 0; hit < count && IsRunning; hit++)
                TryHit(_hitBuffer[hit]);
        }
        _lastPoint = Weapon.SizeCollider.Transform.Position;
    }

    private void Forget()
    {
        _detectionTransforms.Clear();
        _hitObjectsLatestWindow.Clear();
    }

    private void RecordPose()
    {
        var (box, center) = (Weapon.SizeCollider.Transform, Weapon.SizeCollider.Bounds.Center);
        if (
            _detectionTransforms.Count > 0
            && Vector3.Distance(_lastCenterPoint, center) <= Weapon.DamageBoxSize.X / 1.5f
        )
            return;
        _lastCenterPoint = center;
        _detectionTransforms.Add(new(box.Position, box.Rotation, Weapon.DamageBoxSize));
        if (_detectionTransforms.Count > _detectorCount)
            _detectionTransforms.RemoveAt(0);
    }

    private void TryHit(Collider collider)
    {
        if (!Alive(collider) || _acceptedGOTags.Contains(collider.SceneObject.Tag))
            return;
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _) || !_hitObjectsLatestWindow.Add(owner))
            return;
        var (target, wielder) = (owner.TryGetDataSet<OrdynWeaponTargetableObjectData>()?.GetMainTarget, UserOfMain);
        if (target is null || target == wielder)
            return;
        Log.Info(
            $"Hit Occured - Applier = {Main} - Source = {wielder} - Target = {target} - Collider = {collider}",
            this
        );
        var blade = Weapon.SizeCollider.Transform.Position;
        var contact = new PositionalEffectData(
            (wielder ?? Main).MovementTransform.Position,
            null,
            collider,
            collider.ClosestPoint(blade),
            MathUtil.Normalized(_lastPoint - blade)
        );
        _weaponHitEvent.Raise(new MainToMainInteractionArgs(Main, wielder, target, contact));
    }
}
