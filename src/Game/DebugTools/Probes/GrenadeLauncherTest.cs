/*
 * Instantiates the serialized grenade, unrotated, on request, and publishes the component through
 * a static reference.
 */
namespace Game;

/// <summary>Spawns a grenade at its own position.</summary>
public sealed class GrenadeLauncherTest : Component
{
    [Serialized]
    private SceneObject _grenade;

    /// <summary>
    /// Statics can outlive a scene, so the reference is cleared on reset.
    /// </summary>
    static GrenadeLauncherTest() => Runtime.OnReset(() => instance = null);

    public static GrenadeLauncherTest? instance { get; private set; }

    public void LaunchGrenade() => Instantiate(_grenade, Transform.Position, Quaternion.Identity);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // The component that started last is the one published.
        instance = this;
    }
}
