namespace Vantor;

/// <summary>Continuously sets a direction on its main and on the mains of its relatives.</summary>
public abstract class SetDirectionState : SteppingState
{
    [Serialized]
    private List<RelationKey> _relationKeys = [];

    /// <summary>Accumulates across enters, so former relatives are still updated.</summary>
    private readonly List<IMainBehaviour> _mainRelations = [];

    protected abstract UpdateMode Moment { get; }

    protected abstract Vector3 Direction { get; }

    protected abstract void Resolve();

    protected abstract void Lead(IMainBehaviour main, Vector3 direction);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        Resolve();
        foreach (var main in Actor.RelatedMains(_relationKeys))
            if (!_mainRelations.Contains(main))
                _mainRelations.Add(main);
        StartSteps(Moment);
    }

    protected override void Step()
    {
        var direction = Direction;
        Lead(Main, direction);
        foreach (var main in _mainRelations)
            if (Alive(main))
                Lead(main, direction);
    }
}

public sealed class SetFacingDirectionFromTransformState : SetDirectionState
{
    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _facingTransform = new();

    protected override UpdateMode Moment => UpdateMode.Update;

    protected override Vector3 Direction => _facingTransform.Value.Forward;

    protected override void Resolve() => _facingTransform.Get(VariableBlackboard);

    protected override void Lead(IMainBehaviour main, Vector3 direction) => main.FacingDirection = direction;
}

public sealed class SetMoveDirectionFromRigidbodyState : SetDirectionState
{
    [Serialized]
    private RelationVariableField<RigidbodyCVK, Rigidbody> _rigidbody = new();

    protected override UpdateMode Moment => UpdateMode.FixedUpdate;

    protected override Vector3 Direction => MathUtil.Normalized(_rigidbody.Value.Velocity);

    protected override void Resolve() => _rigidbody.Get(VariableBlackboard);

    protected override void Lead(IMainBehaviour main, Vector3 direction) => main.MoveDirection = direction;
}
