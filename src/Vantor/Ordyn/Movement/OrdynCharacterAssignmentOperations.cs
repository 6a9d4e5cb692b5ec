/*
 * On entering its main, fetches the movement data, listens for added relations and then tries the
 * assignment once; a later relation with the configured key tries it again. Both data sets must be
 * fetched before Assign runs, since it reads them through Data.
 */
namespace Vantor;

/// <summary>Points the main's facing transform at the character related to it, as soon as there is one.</summary>
public sealed class OrdynCharacterAssignmentOperations : MonoStateComponent
{
    [Serialized]
    private RelationKey _characterKey;

    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementData = new();

    [Serialized]
    private VantDataSetGetter<VantRelationDataSet> _relationData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData.GetDataSet(Main);
        this.Subscribe(
            _relationData.GetDataSet(Main),
            (d, h) => d.onAddedRelation += h,
            (d, h) => d.onAddedRelation -= h,
            (OrdynCharacterAssignmentOperations s, VantRelationEventArgs args) => s.OnAddedRelation(args)
        );
        // Catches a character that was related before the subscription began.
        Assign();
    }

    private void OnAddedRelation(VantRelationEventArgs args)
    {
        if (args.RelationKey == _characterKey)
            Assign();
    }

    private void Assign()
    {
        // Without a match, the previous facing transform stays.
        if (_relationData.Data.GetRelativeAtAddress([_characterKey]) is { } character)
            _movementData.Data.FacingTransform = character.MovementTransform;
    }
}
