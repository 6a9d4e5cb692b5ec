/*
 * Switches a marker to its completed or its current icon through Show, which sets both icons
 * oppositely. A marker that gets neither call keeps the look of its prefab.
 */
namespace Game;

/// <summary>One marker of the progress bar.</summary>
public sealed class ProgressBarElement : Component
{
    [Serialized]
    public Image Icon;

    [Serialized]
    public Image CompletedIcon;

    [Serialized]
    public Image CurrentLvlIcon;

    public void CompletedIconEnabled() => Show(isCompleted: true);

    public void CurrentLvlIconEnabled() => Show(isCompleted: false);

    private void Show(bool isCompleted)
    {
        CompletedIcon.SceneObject.SetActive(CompletedIcon.Enabled = isCompleted);
        CurrentLvlIcon.SceneObject.SetActive(CurrentLvlIcon.Enabled = !isCompleted);
    }
}
