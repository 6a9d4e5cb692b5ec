namespace Game;

/// <summary>Adds members to a toggleable group for as long as it runs.</summary>
public sealed class ToggleableGroupLink : MonoStateComponent
{
    [Serialized]
    private List<SceneObject> _linked = [];

    [Serialized]
    private VantDataSetGetter<ToggleableGroupDataSet> _toggleableGroup = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _linked.ForEach(_toggleableGroup.GetDataSet(Main).AddToggleable);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _linked.ForEach(_toggleableGroup.Data.RemoveToggleable);
    }
}
