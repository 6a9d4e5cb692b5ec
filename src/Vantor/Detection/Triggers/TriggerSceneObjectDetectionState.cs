namespace Vantor;

/// <summary>
/// Detects the objects that own colliders, whether they are mains or not. One that returns to its pool is dropped without
/// an exit event.
/// </summary>
public sealed class TriggerSceneObjectDetectionState : TriggerDetectionState<SceneObject>
{
    private readonly Action<SceneObject> _drop;

    public TriggerSceneObjectDetectionState() => _drop = Drop;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var owner in DetectionDictionary.Keys)
            OnDropped(owner);
        ForgetAll();
        Listen();
    }

    protected override SceneObject? OwnerOf(in TriggerEventArgs args) => args.CollidedSceneObject;

    protected override bool Accepts(SceneObject owner, ListHashSet<string>? allowedTags) =>
        Alive(owner) && !owner.IsInPool() && allowedTags.Admits(owner.GetComponent<ITagContainer>());

    protected override void OnHeld(SceneObject owner) =>
        owner.GetComponent<ISceneObjectPoolMember>()?.PoolMembership.onReturnPool += _drop;

    protected override void OnDropped(SceneObject owner) =>
        owner.GetComponent<ISceneObjectPoolMember>()?.PoolMembership.onReturnPool -= _drop;
}
