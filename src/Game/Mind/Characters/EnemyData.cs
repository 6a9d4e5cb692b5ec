namespace Game;

/// <summary>An enemy's status, shared with the states on its blackboard.</summary>
public sealed class EnemyData : Component
{
    [Serialized]
    public bool IsAttacking;

    [Serialized]
    public bool IsGrounded;

    [Serialized]
    public SceneObject? Target;

    public bool IsDisabled { get; set; }

    public bool UseAdditiveAbility { get; set; }
}
