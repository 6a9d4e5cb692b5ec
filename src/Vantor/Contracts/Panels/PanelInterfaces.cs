namespace Vantor;

/// <summary>A component that is addressed by a panel key.</summary>
public interface IPanelKeyOwner
{
    UIPanelKey? PanelKey { get; }
}

/// <summary>Can be shown and hidden, with a transition or immediately.</summary>
public interface IAppearableActor
{
    void Show();
    void ImmediateShow();
    void Hide();
    void ImmediateHide();
}
