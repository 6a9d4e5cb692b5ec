/*
 * The base class writes the color its subclass supplies and finishes at once. Nothing is restored
 * on exit, so the background keeps the color of whichever state was entered last.
 */
namespace Vantor;

/// <summary>Colors a card's background and finishes.</summary>
public abstract class StoreItemBackgroundState : MonoStateComponent
{
    [Serialized]
    private Image _backgroundImage;

    /// <summary>
    /// Read anew on each entry, so a changed color shows the next time the state is entered.
    /// </summary>
    protected abstract Color BackgroundColor { get; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _backgroundImage.Color = BackgroundColor;
        FinishIfNot();
    }
}

public sealed class StoreItemDisplayHoveredState : StoreItemBackgroundState
{
    [Serialized]
    private Color _hoveredColor;

    protected override Color BackgroundColor => _hoveredColor;
}

public sealed class StoreItemDisplayNotHoveredState : StoreItemBackgroundState
{
    [Serialized]
    private Color _notHoveredColor;

    protected override Color BackgroundColor => _notHoveredColor;
}

/// <summary>For cards that show nothing while hovered.</summary>
public sealed class StoreItemHoverState : MonoStateComponent;
