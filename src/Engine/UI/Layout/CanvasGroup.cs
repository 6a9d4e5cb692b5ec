namespace Engine;

/// <summary>Fades and blocks everything below it as one.</summary>
[RequiresRectTransform]
public sealed class CanvasGroup : Component
{
    [Serialized]
    private float _alpha = 1;

    [Serialized]
    private bool _interactable = true;

    [Serialized]
    private bool _blocksRaycasts = true;

    [Serialized]
    private bool _ignoreParentGroups;

    public float Alpha
    {
        get => _alpha;
        set => _alpha = Math.Clamp(MathUtil.Finite(value, _alpha), 0, 1);
    }

    /// <summary>Whether buttons below it answer.</summary>
    public bool Interactable
    {
        get => _interactable;
        set => _interactable = value;
    }

    /// <summary>Whether pointers meet what lies below it; otherwise they go through.</summary>
    public bool BlocksRaycasts
    {
        get => _blocksRaycasts;
        set => _blocksRaycasts = value;
    }

    public bool IgnoreParentGroups
    {
        get => _ignoreParentGroups;
        set => _ignoreParentGroups = value;
    }

    /// <summary>Whether all groups around an object let its buttons answer.</summary>
    internal static bool AllowsInput(Transform target) => Ask(target, static group => group._interactable);

    internal static bool AllowsPointers(Transform target) => Ask(target, static group => group._blocksRaycasts);

    private static bool Ask(Transform target, Func<CanvasGroup, bool> allows)
    {
        for (Transform? node = target; node is not null; node = node.Parent)
        {
            if (node.SceneObject.GetComponent<CanvasGroup>() is not { Enabled: true } group)
                continue;
            if (!allows(group))
                return false;
            if (group._ignoreParentGroups)
                return true;
        }
        return true;
    }
}
