namespace Vantor;

/// <summary>Holds the global channels of the panels that belong to no group.</summary>
public sealed class DirezizUIPanelCommandKeeper : PersistentSingleton<DirezizUIPanelCommandKeeper>
{
    [Serialized]
    private PanelCommandSignalContainer _appearCommand;

    [Serialized]
    private PanelCommandSignalContainer _immediateAppearCommand;

    [Serialized]
    private PanelCommandSignalContainer _hideCommand;

    [Serialized]
    private PanelCommandSignalContainer _immediateHideCommand;

    [Serialized]
    private PanelRequestSignalContainer _appearRequest;

    [Serialized]
    private PanelRequestSignalContainer _immediateAppearRequest;

    [Serialized]
    private PanelRequestSignalContainer _hideRequest;

    [Serialized]
    private PanelRequestSignalContainer _immediateHideRequest;

    public static PanelCommandSignalContainer AppearCommand => instance!._appearCommand;

    public static PanelCommandSignalContainer ImmediateAppearCommand => instance!._immediateAppearCommand;

    public static PanelCommandSignalContainer HideCommand => instance!._hideCommand;

    public static PanelCommandSignalContainer ImmediateHideCommand => instance!._immediateHideCommand;

    public static PanelRequestSignalContainer AppearRequest => instance!._appearRequest;

    public static PanelRequestSignalContainer ImmediateAppearRequest => instance!._immediateAppearRequest;

    public static PanelRequestSignalContainer HideRequest => instance!._hideRequest;

    public static PanelRequestSignalContainer ImmediateHideRequest => instance!._immediateHideRequest;

    internal void Subscribe(
        Action<PanelCommandArg> appear,
        Action<PanelCommandArg> immediateAppear,
        Action<PanelCommandArg> hide,
        Action<PanelCommandArg> immediateHide
    )
    {
        _appearCommand.Register(appear);
        _immediateAppearCommand.Register(immediateAppear);
        _hideCommand.Register(hide);
        _immediateHideCommand.Register(immediateHide);
    }

    internal void Unsubscribe(
        Action<PanelCommandArg> appear,
        Action<PanelCommandArg> immediateAppear,
        Action<PanelCommandArg> hide,
        Action<PanelCommandArg> immediateHide
    )
    {
        _appearCommand.Unregister(appear);
        _immediateAppearCommand.Unregister(immediateAppear);
        _hideCommand.Unregister(hide);
        _immediateHideCommand.Unregister(immediateHide);
    }
}
