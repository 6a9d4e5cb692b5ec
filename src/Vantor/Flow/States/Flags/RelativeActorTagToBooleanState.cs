/*
 * Resolves the flag and writes it once on enter, so later tag changes are not followed.
 */
namespace Vantor;

/// <summary>Stores whether a related actor has a tag on enter.</summary>
public sealed class RelativeActorTagToBooleanState : MonoStateComponent
{
    [Serialized]
    private RelationStackDefinition _actorRelation;

    [Serialized]
    private GenericKey _requiredTag;

    [Serialized]
    private RelationVariableField<boolCVK, bool> _boolean = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _boolean.Get(VariableBlackboard);
        // A missing relation or owner actor makes the chain null, which the comparison with true
        // turns into false.
        _boolean.Value = _actorRelation.GetRelation()?.OwnerActor?.Tags.Contains(_requiredTag.ID) == true;
    }
}
