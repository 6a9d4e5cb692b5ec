namespace Engine;

/// <summary>Called every frame while the component is enabled.</summary>
public interface IFrameTick
{
    void FrameTick();
}

/// <summary>Called before every physics step while the component is enabled.</summary>
public interface IStepTick
{
    void StepTick();
}

/// <summary>Called after the frame's ticks, routines, tweens and animation.</summary>
public interface IAfterFrameTick
{
    void AfterFrameTick();
}

/// <summary>Called once per frame, after tweens, to raise animation events and apply poses.</summary>
internal interface IAnimationTick
{
    void AnimationTick();
}

/// <summary>The components that tick, in the order in which they were enabled.</summary>
internal static class Ticks
{
    private static readonly TickList<IFrameTick> Frame = new(0, static tick => tick.FrameTick());
    private static readonly TickList<IStepTick> Step = new(1, static tick => tick.StepTick());

    /// <summary>
    /// A component created during this frame's ticks hasn't started yet, so it is skipped until the next frame.
    /// </summary>
    private static readonly TickList<IAfterFrameTick> AfterFrame = new(
        2,
        static tick =>
        {
            if ((((Component)tick).Stage & ComponentStage.Started) != 0)
                tick.AfterFrameTick();
        }
    );

    private static readonly TickList<IAnimationTick> Animation = new(3, static tick => tick.AnimationTick());

    static Ticks() =>
        Runtime.OnReset(() =>
        {
            Frame.Clear();
            Step.Clear();
            AfterFrame.Clear();
            Animation.Clear();
        });

    public static void Add(Component component)
    {
        Frame.Add(component);
        Step.Add(component);
        AfterFrame.Add(component);
        Animation.Add(component);
    }

    public static void Remove(Component component)
    {
        Frame.Remove(component);
        Step.Remove(component);
        AfterFrame.Remove(component);
        Animation.Remove(component);
    }

    public static void RunFrame() => Frame.Run();

    public static void RunStep() => Step.Run();

    public static void RunAfterFrame() => AfterFrame.Run();

    public static void RunAnimation() => Animation.Run();
}

/// <summary>A component's index in each tick list, plus one; 0 means that it is not listed.</summary>
[System.Runtime.CompilerServices.InlineArray(4)]
internal struct TickSlots
{
    private int _first;
}
