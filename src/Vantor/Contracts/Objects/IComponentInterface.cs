/*
 * Lets code that holds only an interface reference reach the component behind it: its scene
 * object, transform and enabled flag, and the components on its own, parent and child objects.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// Base of interfaces implemented by components. Every <see cref="Component"/> already has these members.
/// </summary>
public interface IComponentInterface : ICastableInterface
{
    string Name { get; set; }

    SceneObject SceneObject { get; }

    Transform Transform { get; }

    bool Enabled { get; set; }

    T? GetComponent<T>()
        where T : class;

    T[] GetComponents<T>()
        where T : class;

    T? GetComponentInParent<T>(bool includeInactive = false)
        where T : class;

    T[] GetComponentsInParent<T>(bool includeInactive = false)
        where T : class;

    T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class;

    T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class;

    /// <summary>
    /// A true result promises the compiler a non-null component, so callers can use it without
    /// another null check.
    /// </summary>
    bool TryGetComponent<T>([NotNullWhen(true)] out T? component)
        where T : class;
}
