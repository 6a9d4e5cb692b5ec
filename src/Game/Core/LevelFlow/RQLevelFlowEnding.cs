using System.Collections;

namespace Game;

/// <summary>Plays the ending sequence and raises the win or lose channel.</summary>
public sealed class RQLevelFlowEnding : MonoStateComponent
{
    private const float MoveToEndDuration = 0.3f;

    /// <summary>Seconds from the mind's arrival at the door until the level is won.</summary>
    private const float DoorWinDelay = 0.5f;

    /// <summary>Seconds from taking the boss until the level is won.</summary>
    private const float BossWinDelay = 2.5f;

    private LevelFlowDataSet _levelFlowData;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _levelFlowData.IsPlaying = false;
        _levelFlowData.IsEnding = true;
        var player = RQMainGroups.Player;
        var movement = player.GetDataSet<OrdynMovementDataSet>();
        movement.CanMove = false;
        _levelFlowData.IsBeingWon = !player.GetDataSet<OrdynLivingDataSet>().IsDead;
        if (!_levelFlowData.IsBeingWon)
            Lose(movement);
        else if (_levelFlowData.BossLevel)
            StartRoutine(WinOverBoss());
        else
            StartRoutine(WinAtEndPoint(movement));
    }

    private void Lose(OrdynMovementDataSet player)
    {
        player.Rigidbody.IsKinematic = true;
        _levelFlowData.LoseEvent.Raise();
        FinishIfNot();
    }

    private IEnumerator WinOverBoss()
    {
        VDebug.Log("Boss level ending.");
        VDebug.Log("RQLevelFlow: Boss Ending...");
        if (RQMainGroups.Boss is { } boss)
            boss.GetDataSet<OrdynMovementDataSet>().CanMove = false;
        yield return Yielders.Get(BossWinDelay);
        Win();
    }

    private IEnumerator WinAtEndPoint(OrdynMovementDataSet player)
    {
        VDebug.Log("Normal or bonus ending.");
        VDebug.Log("RQLevelFlow: Normal Or Bonus Ending...");
        _levelFlowData.AnnouncerText?.SceneObject.SetActive(false);
        player.Rigidbody.IsKinematic = true;
        if (_levelFlowData.LevelEndPoint is { } end)
            Tweens
                .Move(player.MoveTransform, end.Position, MoveToEndDuration)
                .Ease(Ease.Linear)
                .OnDone(_levelFlowData.CloseLevelEndDoorEvent.Raise);
        yield return Yielders.Get(DoorWinDelay);
        Win();
    }

    private void Win()
    {
        // A jump from the debug console has left the level, and the next one would take the win.
        if (GameModeStatusProvider.IsGameModeRunning)
            _levelFlowData.WinEvent.Raise();
        FinishIfNot();
    }
}
