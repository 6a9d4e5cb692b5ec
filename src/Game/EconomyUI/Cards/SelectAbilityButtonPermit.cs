using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Hides the choice panel, its button's grandparent, and unpauses the game.</summary>
public sealed class SelectAbilityButtonPermit : Component
{
    [Serialized]
    private Button _button;

    /// <summary>A label for authors.</summary>
    [Serialized]
    public string SkillName = "";

    /// <summary>A label for authors.</summary>
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private ItemKeyProvider? _abilityKey;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button.OnClick.AddListener(Close);
    }

    private void Close()
    {
        _button.Transform.Parent?.Parent?.SceneObject.SetActive(false);
        Time.Scale = 1;
    }
}
