namespace Engine;

/// <summary>Runs everything, one frame at a time, for a window as for a test.</summary>
public static class Runtime
{
    private static readonly List<Action> Resets = [];

    /// <summary>Raised when the frame's picture is due; the window draws here.</summary>
    public static event Action? Drawing;

    /// <summary>Steps the whole engine by one frame of real time.</summary>
    public static void Frame(float seconds)
    {
        Time.BeginFrame(seconds);
        Input.BeginFrame();
        Boundary.Run(Canvas.ArrangeAll);
        Boundary.Run(Pointers.Run);
        Boundary.Run(Focus.Run);
        Scenes.ApplyChanges();
        LifeCycle.RunStarts();
        RunSteps();
        LifeCycle.RunStarts();
        Ticks.RunFrame();
        RoutineRunner.ResumeFrame();
        Tweens.Advance();
        IK.UndoAll();
        Ticks.RunAnimation();
        Ticks.RunAfterFrame();
        IK.SolveAll();
        Boundary.Run(CameraBrain.RunAll);
        Destruction.RunDue();
        Sounds.Advance(Time.UnscaledDelta);
        Drawing?.Invoke();
        RoutineRunner.ResumeEndOfFrame();
    }

    /// <summary>Tells every component that the game is closing, while everything is still alive.</summary>
    public static void Quit()
    {
        if (Application.IsQuitting)
            return;
        Application.IsQuitting = true;
        Scenes.ForAll(static component => component.RaiseQuit());
    }

    /// <summary>Tells every component that the window went away or came back; the game's time stands still meanwhile.</summary>
    public static void Pause(bool paused)
    {
        Time.IsAway = paused;
        Scenes.ForAll(
            paused ? static component => component.RaisePaused(true) : static component => component.RaisePaused(false)
        );
    }

    /// <summary>Destroys all objects, restores all assets, and puts every static field back that play has changed.</summary>
    public static void Reset()
    {
        Scenes.DestroyAll();
        foreach (var reset in Resets.ToArray())
            reset();
    }

    /// <summary>Registers what puts a type's static fields back to their first values. Call it from the type's static constructor.</summary>
    public static void OnReset(Action reset) => Resets.Add(reset);

    private static void RunSteps()
    {
        while (Time.Accumulator >= Time.FixedDelta)
        {
            Time.Accumulator -= Time.FixedDelta;
            var frameDelta = Time.BeginStep();
            Boundary.Run(RunStep);
            Time.EndStep(frameDelta);
        }
        Boundary.Run(PhysicsWorld.ShowBetweenSteps);
    }

    private static void RunStep()
    {
        PhysicsWorld.BeginStep();
        LifeCycle.RunStarts();
        Ticks.RunStep();
        Navigation.Step();
        PhysicsWorld.Step(Time.FixedDelta);
        LifeCycle.RunStarts();
        Contacts.Deliver();
        RoutineRunner.ResumeStep();
    }
}
