namespace Vantor;

/// <summary>An actor group that can fill itself with the tagged panels below a parent.</summary>
public sealed class PanelActorGroup : ActorGroup
{
    [Serialized]
    private Transform? _groupParent;

    /// <summary>The tag of the panels that FillGroup collects.</summary>
    [Serialized]
    private string _groupTag = "";

    /// <summary>FillGroup replaces the list instead of appending to it.</summary>
    [Serialized]
    private bool _clearFirst;

    public void FillGroup() => FillListByChildren(_groupParent ?? Transform, _groupTag, _clearFirst);
}
