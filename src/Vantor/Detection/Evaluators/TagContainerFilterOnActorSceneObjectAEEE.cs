namespace Vantor;

/// <summary>Accepts actors whose own object has a tag container with one of the tags.</summary>
public sealed class TagContainerFilterOnActorSceneObjectAEEE : ActorEnterExitEvaluator
{
    [Serialized]
    private List<string> _anyAllowedTags = [];

    public override bool EvaluateEnter(EnterExitDetectedActorInfo arg) =>
        arg.Actor.GetComponent<TagContainer>()?.HasAnyTag(_anyAllowedTags) == true;

    public override bool EvaluateExit(EnterExitDetectedActorInfo arg) => EvaluateEnter(arg);
}
