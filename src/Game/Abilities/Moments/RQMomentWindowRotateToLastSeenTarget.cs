namespace Game;

/// <summary>Turns the user toward the target that it had when the window opened.</summary>
public sealed class RQMomentWindowRotateToLastSeenTarget : RQMomentWindowRotateToCurrentTarget
{
    private IMainBehaviour? _storedTarget;

    protected override IMainBehaviour? Target => _storedTarget;

    protected override void OnBeginStartFX()
    {
        base.OnBeginStartFX();
        _storedTarget = CurrentTarget;
        if (_storedTarget is not null)
            VDebug.Log("EnteredRotateToTargetWindow", this);
    }
}
