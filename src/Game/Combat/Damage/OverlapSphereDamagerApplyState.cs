namespace Game;

/// <summary>Hurts, in every physics step, each collider's owner near its main.</summary>
public sealed class OverlapSphereDamagerApplyState : FlatDamagerState
{
    [Serialized]
    private float _radius;

    [Serialized]
    private LayerMask _layerMask;

    private readonly Action _damaged;

    public OverlapSphereDamagerApplyState() => _damaged = DamageAll;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        RegisterUpdate(UpdateMode.FixedUpdate, _damaged);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        UnregisterUpdate(UpdateMode.FixedUpdate, _damaged);
    }

    private void DamageAll() => Damage.DealAround(Main.MovementTransform.Position, _radius, _layerMask);
}
