namespace Game;

/// <summary>
/// A stack of material overrides for one character, such as a damage flash, ice or the host color. The latest is shown;
/// they can be removed in any order.
/// </summary>
public sealed class MaterialOverrides(RQHumanoidCharacter character)
{
    private readonly List<(object Owner, Material Material, string? Tag)> _stack = [];

    /// <summary>Replaces what the same owner has pushed before.</summary>
    /// <param name="tag">The renderer tag to cover; null covers all renderers.</param>
    public void Push(object owner, Material material, string? tag = null)
    {
        Drop(owner);
        _stack.Add((owner, material, tag));
        Apply();
    }

    public void Remove(object owner)
    {
        if (Drop(owner))
            Apply();
    }

    public void Clear()
    {
        _stack.Clear();
        Apply();
    }

    private bool Drop(object owner)
    {
        for (var i = 0; i < _stack.Count; i++)
        {
            if (_stack[i].Owner != owner)
                continue;
            _stack.RemoveAt(i);
            return true;
        }
        return false;
    }

    private void Apply()
    {
        foreach (var renderer in character.Renderers)
        {
            renderer.MaterialOverride = null;
            foreach (var (_, material, tag) in _stack)
                if (tag is null || RQHumanoidCharacter.HasTag(renderer, tag))
                    renderer.MaterialOverride = material;
        }
    }
}
