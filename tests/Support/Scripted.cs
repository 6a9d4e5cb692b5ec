namespace Tests;

/// <summary>Notes every call to it, and does in it what a test says.</summary>
public sealed class Scripted : Component, IFrameTick, IAfterFrameTick
{
    public Action? OnCreated;
    public Action? OnDisabled;
    public Action? OnDestroyed;
    public Action? OnTick;
    public Action? OnQuit;

    /// <summary>What the calls are noted under; the object's name when left out.</summary>
    public string? Alias;

    public static List<string> Calls { get; } = [];

    public void FrameTick() => Note("tick", OnTick);

    public void AfterFrameTick() => Note("after");

    protected override void WhenCreated() => Note("created", OnCreated);

    protected override void WhenEnabled() => Note("enabled");

    protected override void WhenStarted() => Note("started");

    protected override void WhenDisabled() => Note("disabled", OnDisabled);

    protected override void WhenDestroyed() => Note("destroyed", OnDestroyed);

    protected override void WhenQuit() => Note("quits", OnQuit);

    private void Note(string call, Action? act = null)
    {
        Calls.Add($"{Alias ?? Name} {call}");
        act?.Invoke();
    }
}
