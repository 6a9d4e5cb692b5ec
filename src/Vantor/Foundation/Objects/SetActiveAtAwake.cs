namespace Vantor;

/// <summary>Activates or deactivates its object as soon as it is created.</summary>
public sealed class SetActiveAtAwake : Component
{
    [Serialized]
    private bool _isActive = true;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SceneObject.SetActive(_isActive);
    }
}
