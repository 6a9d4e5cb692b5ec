namespace Vantor;

/// <summary>Asks a panel group to open or close one of its panels.</summary>
/// <param name="WaitForOtherPanelDisappear">Open only once the group's visible panel is gone.</param>
/// <param name="OtherClosesImmediately">Close that one without its transition.</param>
public record struct PanelRequestArg(
    [field: Serialized] UIPanelKey? PanelKey,
    [field: Serialized] bool WaitForOtherPanelDisappear,
    [field: Serialized] bool OtherClosesImmediately
)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}

/// <summary>Orders a panel to act.</summary>
public record struct PanelCommandArg(UIPanelKey? PanelKey)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}

/// <summary>A panel reports about itself.</summary>
public record struct PanelEventArg(IMainBehaviour? Actor, UIPanelKey? PanelKey)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}
