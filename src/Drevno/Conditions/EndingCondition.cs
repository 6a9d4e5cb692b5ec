namespace Drevno;

/// <summary>One requirement for winning or losing a level, polled by the <see cref="GameConditionManager"/>.</summary>
public abstract class EndingCondition : Component
{
    [Serialized]
    public bool AutoActivate = true;

    [Serialized]
    public ConditionType Type;

    [Serialized]
    public ConditionImportance Importance;

    /// <summary>Minimum seconds between two checks.</summary>
    [Serialized]
    public float CheckCooldown = 0.1f;

    private readonly List<IECCallbackReciever> listeners = [];

    public enum ConditionType
    {
        Success,
        Fail,
    }

    public enum ConditionImportance
    {
        Normal,

        /// <summary>Decides the outcome without the other conditions of its type.</summary>
        Important,
    }

    public bool SelfActive { get; private set; }

    /// <summary>Completion is final.</summary>
    public bool IsCompleted { get; private set; }

    public bool IsActive => SelfActive && GameConditionManager.Instance is { IsActive: true };

    public void AssignListener(IECCallbackReciever listener) => listeners.Add(listener);

    public abstract bool CheckEnded();

    /// <summary>Checks an active condition, and notifies the listeners when it completes.</summary>
    public virtual bool IsEnded()
    {
        if (!IsActive)
            return false;
        if (IsCompleted || !CheckEnded())
            return IsCompleted;
        Log.Info("Listeners Invoked", this);
        for (var i = 0; i < listeners.Count; i++)
            if (Alive(listeners[i]))
                Boundary.Run(listeners[i], static listener => listener.OnCompleted(true));
        return IsCompleted = true;
    }

    public virtual void SetActive(bool active) => SelfActive = active;

    public virtual void GameConditionManagerActivationChanged() => SetActive(SelfActive);

    /// <summary>Progress, where 1 is complete; it is not clamped.</summary>
    public abstract float GetPercentage();

    protected override void WhenStarted()
    {
        if (GameConditionManager.Instance is { } manager)
            manager.AssignCondition(this);
        else
            Log.Error($"{Name} needs a GameConditionManager in the scene", this);
        SetActive(AutoActivate);
    }

    protected override void WhenDisabled() => GameConditionManager.Instance?.RemoveCondition(this);
}
