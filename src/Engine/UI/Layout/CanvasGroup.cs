namespace Engine;

/// <summary>Controls the opacity and input of all descendants together.</summary>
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

    /// <summary>Whether the controls below it accept input.</summary>
    public bool Interactable
    {
        get => _interactable;
        set => _interactable = value;
    }

    /// <summary>Whether pointers hit its descendants; otherwise they pass through.</summary>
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

    /// <summary>Whether all of an object's parent groups are interactable.</summary>
    internal static bool AllowsInput(Transform target) => AllGroupsAllow(target, static group => group._interactable);

    internal static bool AllowsPointers(Transform target) =>
        AllGroupsAllow(target, static group => group._blocksRaycasts);

    private static bool AllGroupsAllow(Transform target, Func<CanvasGroup, bool> allows)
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
