namespace Game;

/// <summary>The states of a style; the character's defaults replace any that are unset.</summary>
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
