namespace Tests;

/// <summary>Records every callback it receives, and runs the test's action for it.</summary>
public sealed class Scripted : Component, IFrameTick, IAfterFrameTick
{
    public Action? OnCreated;
    public Action? OnDisabled;
    public Action? OnDestroyed;
    public Action? OnTick;
    public Action? OnQuit;

    /// <summary>The name under which callbacks are recorded; defaults to the object's name.</summary>
    public string? Alias;

    public static List<string> Calls { get; } = [];

    public void FrameTick() => Record("tick", OnTick);

    public void AfterFrameTick() => Record("after");

    protected override void WhenCreated() => Record("created", OnCreated);

    protected override void WhenEnabled() => Record("enabled");

    protected override void WhenStarted() => Record("started");

    protected override void WhenDisabled() => Record("disabled", OnDisabled);

    protected override void WhenDestroyed() => Record("destroyed", OnDestroyed);

    protected override void WhenQuit() => Record("quits", OnQuit);

    private void Record(string call, Action? action = null)
    {
        Calls.Add($"{Alias ?? Name} {call}");
        action?.Invoke();
    }
}
