namespace Vantor;

/// <summary>Lists the members of a panel group by their keys.</summary>
public sealed class PanelKeyGroup : Component
{
    [Serialized]
    private List<UIPanelKey> _panelKeys = [];

    [Serialized]
    private Transform? _groupParent;

    /// <summary>The tag of the panels that FillGroup collects.</summary>
    [Serialized]
    private string _groupTag = "";

    /// <summary>FillGroup replaces the list instead of appending to it.</summary>
    [Serialized]
    private bool _clearFirst;

    private HashSet<UIPanelKey>? _panelKeySet;

    /// <summary>Built at the first use; later changes of the list don't reach it.</summary>
    public HashSet<UIPanelKey> PanelKeySet => _panelKeySet ??= [.. _panelKeys];

    public bool ContainsKey(UIPanelKey? key) => key is not null && PanelKeySet.Contains(key);

    /// <summary>Appends the keys of the tagged panel actors below the group's parent.</summary>
    public void FillGroup()
    {
        if (_clearFirst)
            _panelKeys.Clear();
        foreach (var panel in (_groupParent ?? Transform).GetComponentsInChildren<PanelActor>(includeInactive: true))
            if (panel.PanelKey is { } key && panel.SceneObject.CarriesTag<TagContainer>(_groupTag))
                _panelKeys.Add(key);
    }
}
