namespace Game;

/// <summary>Hurts, in every physics step, each collider's owner near its main.</summary>
public sealed class OverlapSphereDamagerApplyState : FlatDamagerState
{
    [Serialized]
    private float _radius;

    [Serialized]
    private LayerMask _layerMask;

    private readonly Action _hurt;

    public OverlapSphereDamagerApplyState() => _hurt = HurtAll;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        RegisterUpdate(UpdateMode.FixedUpdate, _hurt);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        UnregisterUpdate(UpdateMode.FixedUpdate, _hurt);
    }

    private void HurtAll() => Damage.DealAround(Main.MovementTransform.Position, _radius, _layerMask);
}
