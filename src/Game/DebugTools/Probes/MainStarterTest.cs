namespace Game;

/// <summary>Takes a main from the shared pool and begins it whenever a key is pressed.</summary>
public sealed class MainStarterTest : Component, IFrameTick
{
    [Serialized]
    private Key _key = Key.M;

    [Serialized]
    private SceneObject _main;

    public void FrameTick()
    {
        if (!Input.WasPressed(_key) || DefaultPoolProvider.GetGOPool()?.Retrieve(_main) is not { } instance)
            return;
        (instance.Transform.Position, instance.Transform.Rotation) = (Transform.Position, Quaternion.Identity);
        var main = instance.GetComponent<IMainBehaviour>()!;
        main.InitializeIfNot();
        main.BeginIfNot();
    }
}
