namespace Engine;

/// <summary>A component on a canvas that keys and pad can reach.</summary>
public interface IFocusable
{
    /// <summary>Whether a press would do something.</summary>
    bool AcceptsInput { get; }

    /// <summary>Pressed before anything has the focus.</summary>
    bool IsMain => false;

    /// <summary>Pressed by Escape and the right pad button.</summary>
    bool IsWayOut => false;

    /// <summary>Keys of its own press it, so the focus passes it by.</summary>
    bool SkipsFocus => false;

    void Press();

    /// <summary>Takes a step to the left (-1) or right (1) for itself; otherwise the focus moves on.</summary>
    bool TakesStep(int way) => false;
}
