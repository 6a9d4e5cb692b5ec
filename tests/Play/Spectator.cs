using System.IO;

namespace Tests.Play;

/// <summary>Takes screenshots of a session in a window, and closes the window after the first attempt.</summary>
internal sealed class Spectator : Component, IFrameTick
{
    private const float Interval = 3;

    private Session _session;
    private string? _folder;
    private int _taken;

    /// <param name="folder">Null for no screenshots.</param>
    public static void Join(Session session, string? folder)
    {
        var spectator = session.SceneObject.AddComponent<Spectator>();
        (spectator._session, spectator._folder) = (
            session,
            folder is null ? null : Directory.CreateDirectory(folder).FullName
        );
    }

    public void FrameTick()
    {
        if (_session.Attempts.Count > 0)
            Application.Quit();
        else if (_folder is not null && _session.Seconds > _taken * Interval + 0.5f)
            Screen.TakeScreenshot(Path.Combine(_folder, $"{Path.GetFileName(Scenes.Active.Name)}-{_taken++:00}.png"));
    }
}
