namespace Game;

/// <summary>The data of an arrow that hovers beside its user and flies out on command.</summary>
public sealed class SmartArrowDataSet : MBDataSet
{
    /// <summary>Where the flying part rests.</summary>
    [Serialized]
    public Transform ArrowParent;

    /// <summary>The trigger on the flying part.</summary>
    [Serialized]
    public TriggerDetector TriggerDetector;

    /// <summary>What the arrow flies to; null while it is idle.</summary>
    public Transform? Target { get; set; }

    /// <summary>The user that commanded the flight. The arrow never hits it.</summary>
    public IMainBehaviour? HostMain { get; set; }

    public bool IsReturning { get; set; }

    /// <summary>Starts or redirects the outbound flight. A returning arrow ignores it.</summary>
    public void Command(Transform target, IMainBehaviour host)
    {
        if (!IsReturning)
            (Target, HostMain) = (target, host);
    }
}
