namespace Vantor;

/// <summary>Detects the objects that own colliders, whether they are mains or not.</summary>
public sealed class TriggerSceneObjectDetectionState : TriggerDetectionState<SceneObject>
{
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        ForgetAll();
        Listen();
    }

    protected override SceneObject? OwnerOf(in TriggerEventArgs args) => args.CollidedSceneObject;

    protected override bool Accepts(SceneObject owner, ListHashSet<string>? allowedTags) =>
        allowedTags.Admits(owner.GetComponent<ITagContainer>());
}
