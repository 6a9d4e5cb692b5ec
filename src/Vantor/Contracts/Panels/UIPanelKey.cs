namespace Vantor;

/// <summary>Identifies a UI panel.</summary>
public sealed class UIPanelKey : DataAsset
{
    /// <summary>Returns true if both are the same asset or both are null.</summary>
    public static bool AreSame(UIPanelKey? first, UIPanelKey? second) =>
        Alive(first) ? first == second : !Alive(second);
}
