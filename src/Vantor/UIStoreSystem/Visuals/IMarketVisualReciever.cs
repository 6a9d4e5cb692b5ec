namespace Vantor;

/// <summary>Shows the object that represents the player's selection in one item category.</summary>
public interface IMarketVisualReciever
{
    /// <summary>An item of the category, which the player always owns.</summary>
    ItemKeyProvider? DefaultVisual { get; set; }

    EventSignalContainer? RefreshEvent { get; set; }

    void RefreshVisual(SceneObject? template);
    void Assign();
    void UnAssign();
}
