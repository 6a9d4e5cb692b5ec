/*
 * Goes through the page list on entry and gives each page its way back to the store before
 * initializing it, so that the page can already follow that relation while it initializes.
 */
namespace Vantor;

/// <summary>Relates every page to the store and initializes it.</summary>
public sealed class InitializeStoreState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<ListActorCVK, List<Actor>> _pageActors = new();

    [Serialized]
    private RelationKey _ownerRelationAddedToPage;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _pageActors.Get(VariableBlackboard);
        foreach (var page in _pageActors.Value)
        {
            // Keeps a second entry from adding the relation again.
            if (!page.ContainsKey(_ownerRelationAddedToPage))
                page.AddRelation(_ownerRelationAddedToPage, Actor);
            page.InitializeIfNot();
        }
    }
}
