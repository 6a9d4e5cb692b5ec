/*
 * Appends its name to one static list shared by all instances, so the order of calls across
 * several states can be read from it. Tests clear the list before use.
 */
namespace Tests;

/// <summary>A state that records its calls and can run actions on enter and exit.</summary>
public sealed class RecordingState : MonoStateComponent
{
    public static readonly List<string> Calls = [];

    public Action<RecordingState>? WhenEntered;
    public Action? WhenExited;
    public Action? WhenMainEntered;

    public static RecordingState Named(string name, Action<RecordingState>? whenEntered = null)
    {
        var state = new SceneObject(name).AddComponent<RecordingState>();
        state.WhenEntered = whenEntered;
        return state;
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Calls.Add("+main " + Name);
        // Invoked after the entry is recorded, so that whatever the action sets off, such as an
        // exit, is listed after it.
        WhenMainEntered?.Invoke();
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Calls.Add("+" + Name);
        WhenEntered?.Invoke(this);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        Calls.Add("-" + Name);
        WhenExited?.Invoke();
    }
}
