namespace Game;

/// <summary>
/// A scratch component: scales once on creation, subscribes an empty update handler during a level, and serves as a
/// button target.
/// </summary>
public sealed class Test : DirezizGameModeBehaviour
{
    private const float TargetScale = 4;

    public void Func() => Log.Info("ButtonPressed");

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        StaticUpdater.onUpdate += Idle;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        StaticUpdater.onUpdate -= Idle;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var scale = Transform.LocalScale;
        if (scale.X > TargetScale)
            return;
        Transform.LocalScale = MathUtil.Slerp(scale, new Vector3(TargetScale, scale.Y, TargetScale), Time.Delta * 4);
        Log.Info("sis");
    }

    private static void Idle() { }
}
