namespace Vantor;

/// <summary>Requests that a panel group open or close one of its panels.</summary>
/// <param name="WaitForOtherPanelDisappear">Opens only after the group's visible panel has closed.</param>
/// <param name="OtherClosesImmediately">Closes the visible panel without its transition.</param>
public record struct PanelRequestArg(
    [field: Serialized] UIPanelKey? PanelKey,
    [field: Serialized] bool WaitForOtherPanelDisappear,
    [field: Serialized] bool OtherClosesImmediately
)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}

/// <summary>Argument of a command sent to a panel.</summary>
public record struct PanelCommandArg(UIPanelKey? PanelKey)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}

/// <summary>Argument of an event raised by a panel.</summary>
public record struct PanelEventArg(IMainBehaviour? Actor, UIPanelKey? PanelKey)
{
    public override readonly string ToString() => Alive(PanelKey) ? PanelKey.Name : "Arg";
}
