/*
 * Holds two lists of required tags, one for full and one for empty hands, and swaps them in
 * AgentTargetingDataSet. Target selection asks that data set whether a main is allowed, so a swap
 * counts from its next selection on. UpdateModes uses both data sets, so OnAnyEnter must have run
 * before it is called.
 */
namespace Game;

/// <summary>Switches the tags that a target must have whenever the character grabs or drops an object.</summary>
public sealed class RQAgentTargetingTagControl : MonoStateComponent
{
    [Serialized]
    private List<GenericKey> _targetingTagsWhenGrabbedObject = [];

    [Serialized]
    private List<GenericKey> _targetingTagsWhenNotGrabbedObject = [];

    private ObjectGrabberDataSet _grabDataSet;
    private AgentTargetingDataSet _targetingData;

    public void UpdateModes()
    {
        var isHolding = _grabDataSet.GrabbedObject is not null;
        // Removal comes first so that a tag in both lists is still required afterwards.
        foreach (var tag in isHolding ? _targetingTagsWhenNotGrabbedObject : _targetingTagsWhenGrabbedObject)
            _targetingData.RemoveMustExistTag(tag);
        foreach (var tag in isHolding ? _targetingTagsWhenGrabbedObject : _targetingTagsWhenNotGrabbedObject)
            _targetingData.AddMustExistTag(tag);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _grabDataSet = Main.GetDataSet<ObjectGrabberDataSet>();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
        this.Subscribe(
            _grabDataSet,
            (d, h) => d.onGrabbedObjectChanged += h,
            (d, h) => d.onGrabbedObjectChanged -= h,
            (RQAgentTargetingTagControl s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? _) => s.UpdateModes()
        );
    }
}
