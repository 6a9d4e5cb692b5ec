namespace Vantor;

/// <summary>Builds one card for each item of a list, from the template that the item names.</summary>
public abstract class StorePageBuilderState : MonoStateComponent
{
    [Serialized]
    private Transform _storeDisplayerParent;

    [Serialized]
    private RelationVariableField<ItemRepresentationListCVK, ItemRepresentationList> _representationList = new();

    /// <summary>Leads from each card to the page.</summary>
    [Serialized]
    private RelationKey? _addedRelationToDisplayer;

    [Serialized]
    private SceneObjectCVK _storeDisplayerPrefabCVK;

    [Serialized]
    private IVariableBlackboardCVK _itemBlackboardCVK;

    [Serialized]
    private stringCVK _itemKeyCVK;

    [Serialized]
    private ActorGroup _displayerGroup;

    protected void BuildCards()
    {
        _representationList.Get(VariableBlackboard);
        foreach (var (item, blackboard) in _representationList.Value?.Pairs ?? [])
        {
            var template = _storeDisplayerPrefabCVK.Get(blackboard)!.Value;
            var card = Instantiate(template, _storeDisplayerParent)
                .GetComponentsInChildren<Actor>(includeInactive: true)[0];
            card.PrepareDataIfNot();
            _itemBlackboardCVK.Get(card.VariableBlackboard)!.Value = blackboard;
            _itemKeyCVK.Get(card.VariableBlackboard)!.Value = item.Key;
            if (Alive(_addedRelationToDisplayer))
                card.AddRelation(_addedRelationToDisplayer, Actor);
            card.InitializeIfNot();
            card.BeginIfNot();
            _displayerGroup.AddActor(card);
        }
    }

    protected void DestroyCards()
    {
        // Remove them now; the group would otherwise keep the cards until the end of the frame.
        _displayerGroup.ForEach(card =>
        {
            if (!card.Transform.IsChildOf(_storeDisplayerParent))
                return;
            _displayerGroup.RemoveActor(card);
            // A card on a page that was never shown gets no destroyed callback in which to unsubscribe.
            (card as Actor)?.Finish();
        });
        foreach (var child in _storeDisplayerParent.Children)
            Destroy(child.SceneObject);
    }
}

public sealed class InitializeStorePanelPage : StorePageBuilderState
{
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        BuildCards();
    }
}

/// <summary>Replaces the cards of a page whenever a channel is raised.</summary>
public sealed class StoreReconstructorState : StorePageBuilderState
{
    [Serialized]
    private EventSignalContainer _reconstructEvent;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        this.Subscribe(_reconstructEvent, s => s.Rebuild());
    }

    private void Rebuild()
    {
        DestroyCards();
        BuildCards();
    }
}
