namespace Vantor;

/// <summary>Names one UI panel.</summary>
public sealed class UIPanelKey : DataAsset
{
    /// <summary>Whether both are the same asset, or both are missing.</summary>
    public static bool AreSame(UIPanelKey? first, UIPanelKey? second) =>
        Alive(first) ? first == second : !Alive(second);
}
