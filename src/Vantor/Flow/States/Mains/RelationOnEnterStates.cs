namespace Vantor;

/// <summary>Applies an operation to the mains of the actor's relatives, then finishes.</summary>
public abstract class RelationOnEnterState : MonoStateComponent
{
    [Serialized]
    private List<RelationKey> _relationKeys = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        Handle([.. Actor.RelatedMains(_relationKeys)]);
        FinishIfNot();
    }

    protected abstract void Handle(IMainBehaviour[] mains);
}

/// <summary>Initializes all relatives before beginning any of them.</summary>
public sealed class BeginRelationsOnEnterState : RelationOnEnterState
{
    protected override void Handle(IMainBehaviour[] mains)
    {
        foreach (var main in mains)
            main.InitializeLike(Main);
        foreach (var main in mains)
            main.BeginIfNot();
    }
}

public sealed class StopRelationsOnEnterState : RelationOnEnterState
{
    protected override void Handle(IMainBehaviour[] mains)
    {
        foreach (var main in mains)
            main.StopIfNot();
    }
}
