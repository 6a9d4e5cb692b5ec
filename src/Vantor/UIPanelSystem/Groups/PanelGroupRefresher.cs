namespace Vantor;

/// <summary>Refills several panel groups from their children.</summary>
public sealed class PanelGroupRefresher : Component
{
    [Serialized]
    private List<MainBehaviourGroup> _groups = [];

    [Serialized]
    private List<PanelKeyGroup> _panelKeyGroups = [];

    public void Refresh()
    {
        foreach (var group in _groups)
            group.FillListByChildren();
        foreach (var group in _panelKeyGroups)
            group.FillGroup();
    }
}
