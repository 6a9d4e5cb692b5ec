namespace Engine;

/// <summary>Copies objects by their authored fields.</summary>
internal static class Copier
{
    public static Component Create(Type type) => (Component)Activator.CreateInstance(type, nonPublic: true)!;

    public static T Instantiate<T>(T source, Transform? parent)
        where T : EngineObject => throw new NotImplementedException();

    public static T Instantiate<T>(T source, Vector3 position, Quaternion rotation, Transform? parent)
        where T : EngineObject => throw new NotImplementedException();
}
