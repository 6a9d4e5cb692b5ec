/*
 * Counts the completion callbacks of the watched conditions and calls the subclass's hook when the
 * count reaches the array's length. Registration happens in WhenStarted, so a subclass that
 * overrides it must call the base.
 */
namespace Drevno;

public interface IECCallbackReciever
{
    void OnCompleted(bool completed);
}

/// <summary>Reacts once all the conditions that it watches have completed.</summary>
public abstract class ECListener : Component, IECCallbackReciever
{
    [Serialized]
    public EndingCondition[] EndingCondition = [];

    private int totalCompleted;

    public virtual void OnCompleted(bool completed)
    {
        LogCompletion();
        // With three conditions, the first two true callbacks return here and the third goes on.
        if (!completed || ++totalCompleted < EndingCondition.Length)
            return;
        LogCompletion();
        OnTotalCompleted();
    }

    public abstract void OnTotalCompleted();

    protected override void WhenStarted()
    {
        foreach (var condition in EndingCondition)
            condition.AssignListener(this);
    }

    private void LogCompletion() => Log.Info("Condition completed : " + Name, this);
}
