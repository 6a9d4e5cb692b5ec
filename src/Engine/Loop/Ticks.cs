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

/// <summary>Called after all frame calls, routines, tweens and animation of the frame.</summary>
public interface IAfterFrameTick
{
    void AfterFrameTick();
}

/// <summary>The components that tick, in the order in which they were enabled.</summary>
internal static class Ticks
{
    private static readonly TickList<IFrameTick> Frame = new(0, static tick => tick.FrameTick());
    private static readonly TickList<IStepTick> Step = new(1, static tick => tick.StepTick());
    private static readonly TickList<IAfterFrameTick> AfterFrame = new(2, static tick => tick.AfterFrameTick());

    static Ticks() =>
        Runtime.OnReset(() =>
        {
            Frame.Clear();
            Step.Clear();
            AfterFrame.Clear();
        });

    public static void Add(Component component)
    {
        Frame.Add(component);
        Step.Add(component);
        AfterFrame.Add(component);
    }

    public static void Remove(Component component)
    {
        Frame.Remove(component);
        Step.Remove(component);
        AfterFrame.Remove(component);
    }

    public static void RunFrame() => Frame.Run();

    public static void RunStep() => Step.Run();

    public static void RunAfterFrame() => AfterFrame.Run();
}

/// <summary>Where a component stands in each tick list, plus one; 0 means that it is not listed.</summary>
internal struct TickSlots
{
    private int _frame;
    private int _step;
    private int _afterFrame;

    public int this[int kind]
    {
        readonly get =>
            kind switch
            {
                0 => _frame,
                1 => _step,
                _ => _afterFrame,
            };
        set
        {
            if (kind == 0)
                _frame = value;
            else if (kind == 1)
                _step = value;
            else
                _afterFrame = value;
        }
    }
}
