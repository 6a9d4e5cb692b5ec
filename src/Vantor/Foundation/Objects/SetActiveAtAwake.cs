namespace Vantor;

/// <summary>Switches its object on or off as soon as it is created.</summary>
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
