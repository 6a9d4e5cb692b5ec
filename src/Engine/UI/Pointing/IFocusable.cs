namespace Engine;

/// <summary>A UI component that keyboard and gamepad can focus.</summary>
public interface IFocusable
{
    /// <summary>Whether pressing it has an effect.</summary>
    bool AcceptsInput { get; }

    /// <summary>Whether Enter presses it when nothing has the focus, and a gamepad focuses it by default.</summary>
    bool IsMain => false;

    /// <summary>Whether Escape and the gamepad's east button press it.</summary>
    bool IsCancel => false;

    /// <summary>Whether focus navigation skips it, as it does ads and buttons with their own shortcut keys.</summary>
    bool SkipsFocus => false;

    void Press();

    /// <summary>Returns true if it consumes a step left (-1) or right (1); otherwise the focus moves.</summary>
    bool TakesStep(int direction) => false;
}
