namespace Game;

/// <summary>Damages the owner of each collider near its main every physics step.</summary>
public sealed class OverlapSphereDamagerApplyState : FlatDamagerState
{
    [Serialized]
    private float _radius;

    [Serialized]
    private LayerMask _layerMask;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnFixedUpdate(s => s.DamageAll());
    }

    private void DamageAll() => Damage.DealAround(Main.MovementTransform.Position, _radius, _layerMask);
}
