namespace Game;

public static class TargetExtensions
{
    /// <summary>The transform that a main keeps on its blackboard under the key, or null.</summary>
    public static Transform? FindPivot(this IMainBehaviour main, TransformCVK? key) =>
        Alive(key)
        && main.GetBlackboard() is { } blackboard
        && key.TryGet(blackboard, out var pivot)
        && Alive(pivot.Value)
            ? pivot.Value
            : null;
}
