using System.Collections;

namespace Drevno;

public static class SceneBehaviourExtensions
{
    public static T GetOrAddComponent<T>(this Component component)
        where T : Component => component.SceneObject.GetOrAddComponent<T>();

    /// <summary>Calls the action once, after a delay in game time.</summary>
    public static Routine SetTimeout(this Component component, Action action, float delay) =>
        component.StartRoutine(CallAfter(action, delay, repeats: false));

    /// <summary>Calls the action after every delay until the routine is stopped.</summary>
    public static Routine SetInterval(this Component component, Action? action, float delay) =>
        component.StartRoutine(CallAfter(action, delay, repeats: true));

    public static void ClearInterval(this Component component, Routine routine) => component.StopRoutine(routine);

    public static void StopIfNotNull(this Component component, ref Routine? routine) => component.StopRoutine(routine);

    /// <summary>Replaces the routine in the handle.</summary>
    public static void StartCleanRoutine(this Component component, IEnumerator body, ref Routine? routine)
    {
        component.StopRoutine(routine);
        var started = component.StartRoutine(body);
        // A body that ends at once may already have put its successor into the handle.
        if (routine is not { IsRunning: true })
            routine = started;
    }

    /// <summary>A component that must be on the same object; logs an error and returns null when it is missing.</summary>
    internal static T? RequireComponent<T>(this Component component)
        where T : Component
    {
        var found = component.GetComponent<T>();
        if (found is null)
            Log.Error($"{component} needs a {typeof(T).Name} on its object", component);
        return found;
    }

    private static IEnumerator CallAfter(Action? action, float delay, bool repeats)
    {
        if (action is null)
            yield break;
        var wait = Wait.Seconds(delay);
        do
        {
            yield return wait;
            action();
        } while (repeats);
    }
}
