namespace Drevno;

/// <summary>Sets one float of the animator on its object at the start.</summary>
public sealed class SetAnimatorFloatParameter : Component
{
    /// <summary>The name of the float parameter.</summary>
    [Serialized]
    public string TriggerName = "";

    /// <summary>The value to set.</summary>
    [Serialized]
    public float Speed = 1;

    protected override void WhenStarted() => this.RequireComponent<Animator>()?.SetFloat(TriggerName, Speed);
}
