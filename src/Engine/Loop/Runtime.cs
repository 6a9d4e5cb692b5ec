namespace Engine;

/// <summary>The main loop: runs the engine one frame at a time, in a window or in a test.</summary>
public static class Runtime
{
    private static readonly List<Action> Resets = [];

    /// <summary>Raised when the frame is ready to render.</summary>
    public static event Action? Drawing;

    /// <summary>Advances the engine by one frame of the given real duration.</summary>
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

    /// <summary>Notifies every component that the game is quitting, while all objects are still alive.</summary>
    public static void Quit()
    {
        if (Application.IsQuitting)
            return;
        Application.IsQuitting = true;
        Scenes.ForAll(static component => component.RaiseQuit());
    }

    /// <summary>
    /// Notifies every component that the window lost or regained focus; game time is paused in between.
    /// </summary>
    public static void Pause(bool paused)
    {
        Time.IsInBackground = paused;
        Scenes.ForAll(
            paused ? static component => component.RaisePaused(true) : static component => component.RaisePaused(false)
        );
    }

    /// <summary>Destroys all objects, and resets all assets and static state to their initial values.</summary>
    public static void Reset()
    {
        Scenes.DestroyAll();
        foreach (var reset in Resets.ToArray())
            reset();
    }

    /// <summary>
    /// Registers a callback that resets a type's static state. Call it from the type's static constructor.
    /// </summary>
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
        Boundary.Run(PhysicsWorld.Interpolate);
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
