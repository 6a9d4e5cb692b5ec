namespace Game;

/// <summary>Lets an explosion effect smash the breakables around it, which the attacks themselves ignore.</summary>
public sealed class BreakingBlast : Component, IStepTick
{
    private static Collider[] _near = new Collider[32];

    [Serialized]
    private float _radius = 2;

    private bool _isPending;

    void IStepTick.StepTick()
    {
        if (!_isPending)
            return;
        _isPending = false;
        var count = Physics.OverlapSphere(Transform.Position, _radius, ref _near, LayerMask.Of("Obstacle"));
        foreach (var collider in _near.AsSpan(0, count))
            if (
                collider.GetComponent<IMainBehaviour>() is { } main
                && main.TryGetDataSet<RQBreakableObjectDataSet>() is not null
            )
                RQAttributes.GetHealth(main).SetCurrentMinimum();
        Array.Clear(_near);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // A pooled effect is positioned only after it is enabled.
        _isPending = true;
    }
}
