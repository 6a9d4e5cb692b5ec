namespace Game;

/// <summary>The states that a style brings with it. A user puts its own in place of those that are missing.</summary>
public sealed class RQEquipmentStyle : Component
{
    [Serialized]
    private MonoStateComponent? _equipment;

    [Serialized]
    private MonoStateComponent? _baseBodyGroundedMovement;

    [Serialized]
    private MonoStateComponent? _upperBodyGroundedMovement;

    public MonoStateComponent? Equipment => _equipment;

    public MonoStateComponent? BaseBodyGroundedMovement => _baseBodyGroundedMovement;

    public MonoStateComponent? UpperBodyGroundedMovement => _upperBodyGroundedMovement;
}
