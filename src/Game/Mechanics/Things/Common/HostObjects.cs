namespace Game;

/// <summary>Helpers shared by the level objects that the mind can occupy.</summary>
public static class HostObjects
{
    public static RQPlayerDataSet Player => RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();

    /// <summary>Ends the occupation from the object's side, without killing it.</summary>
    public static void ReleasePlayer(this IMainBehaviour host)
    {
        if (Player.HostMain == host)
            Player.HostMain = null;
        host.GetDataSet<AgentConditionData>().Occupied = false;
    }

    /// <summary>Does nothing once play is over, when the level flow has hidden the joystick permanently.</summary>
    public static void ShowJoystick(bool isShown)
    {
        if (RQMainGroups.LevelFlowData is { IsPlaying: true } level && Alive(level.UIManager))
            level.UIManager.ToggleJoystickPanel(isShown);
    }

    public static void SetMaterial(this List<Renderer> meshes, Material material)
    {
        foreach (var mesh in meshes)
            mesh.SharedMaterial = material;
    }

    /// <summary>Plays a clip and replaces its end handler, so that one left by an interrupted play never runs twice.</summary>
    public static void Play(this AnimationPlayer player, ClipTransition clip, Action onEnd)
    {
        var state = player.Play(clip);
        state.NormalizedTime = 0;
        state.Events.End = onEnd;
    }
}
