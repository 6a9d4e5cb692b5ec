namespace Game;

/// <summary>Moves to the nearest remaining enemy, or to the player when none is in range, and points a marker's arrow outward.</summary>
public sealed class NearestEnemyPointer : DirezizGameModeBehaviour, IFrameTick
{
    /// <summary>Points to the right when it is not rotated.</summary>
    [Serialized]
    private Transform _arrow;

    /// <summary>Meters.</summary>
    [Serialized]
    private float _range;

    public void FrameTick()
    {
        if (!IsGameModeRunning || RQMainGroups.LevelFlowData is not { } level || RQMainGroups.Player is not { } mind)
            return;
        var player = mind.MovementTransform.Position;
        var (nearest, least) = (player, _range);
        var enemies = level.NotPlayerControlledOrKilledLevelTargets.Elements;
        for (var i = 0; i < enemies.Count; i++)
        {
            var position = enemies[i].MovementTransform.Position;
            if (Vector3.Distance(position, player) is var distance && distance < least)
                (nearest, least) = (position, distance);
        }
        Transform.Position = nearest + Vector3.UnitY;
        var outward = _arrow.Position - new Vector3(Screen.Size / 2, 0);
        _arrow.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(outward.Y, outward.X) * MathUtil.Rad2Deg);
    }
}
