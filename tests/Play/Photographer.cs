/*
 * Schedules one screenshot at a time for a running game. Join puts the component on a kept object
 * and lets two channels call Plan; FrameTick adds the plan for mid-level and saves the picture
 * once its time has come. Each name is planned once, so replays add no pictures.
 */
using System.IO;
using Game;

namespace Tests;

/// <summary>Takes pictures of a game: its start page, the middle of each level, and a panel that tells of a win.</summary>
internal sealed class Photographer : Component, IFrameTick
{
    private readonly HashSet<string> _taken = [];
    private string _folder = "";
    private double _due = double.PositiveInfinity;
    private string _next = "";

    public static void Join(string folder)
    {
        var photographer = new SceneObject("Photographer").AddComponent<Photographer>();
        photographer._folder = Directory.CreateDirectory(folder).FullName;
        GameRun.Channel("GameMode/Greeted").Register(() => photographer.Plan("Start", 1));
        GameRun.Channel("LevelLoop/Done").Register(() => photographer.Plan("Won", 1));
        Scenes.Keep(photographer.SceneObject);
    }

    public void FrameTick()
    {
        if (Joystick.Current is not null && RQMainGroups.LevelFlowData?.EndAreaTrigger is { } end)
        {
            var place = RQMainGroups.Player.MovementTransform.Position.Z;
            if (place > end.Transform.Position.Z / 2)
                Plan(Path.GetFileName(Scenes.Active.Name), 0);
        }
        // A wait of 0 is due in this same tick, because Plan ran above; infinity means that
        // nothing is planned.
        if (Time.UnscaledNow < _due)
            return;
        Screen.TakeScreenshot(Path.Combine(_folder, _next + ".png"));
        _due = double.PositiveInfinity;
    }

    private void Plan(string name, float wait)
    {
        if (_taken.Add(name))
            (_next, _due) = (name, Time.UnscaledNow + wait);
    }
}
