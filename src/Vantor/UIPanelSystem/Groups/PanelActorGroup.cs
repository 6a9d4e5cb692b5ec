namespace Vantor;

/// <summary>An actor group that can fill itself with the tagged panels below a parent.</summary>
public sealed class PanelActorGroup : ActorGroup
{
    [Serialized]
    private Transform? _groupParent;

    [Serialized]
    private string _groupTag = "";

    [Serialized]
    private bool _clearFirst;

    public void FillGroup() => FillListByChildren(_groupParent ?? Transform, _groupTag, _clearFirst);
}
