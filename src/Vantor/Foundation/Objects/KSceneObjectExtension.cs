namespace Vantor;

/// <summary>Casts and look-ups that answer none for missing and destroyed objects.</summary>
public static class KSceneObjectExtension
{
    /// <summary>The object itself when it is a T, else the first T beside it on its scene object.</summary>
    public static T? ComponentInterfaceAs<T>(this IComponentInterface? componentInterface)
        where T : class =>
        !Alive(componentInterface) ? null : componentInterface as T ?? componentInterface.GetComponent<T>();

    public static T? InterfaceAs<T>(this ICastableInterface? castable)
        where T : class => Alive(castable) ? castable as T : null;
}
