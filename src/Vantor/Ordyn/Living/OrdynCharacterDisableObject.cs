namespace Vantor;

/// <summary>Marks the template of a disable, such as a stun, and ranks it among others.</summary>
public sealed class OrdynCharacterDisableObject : Component
{
    [Serialized]
    private int _priority;

    [Serialized]
    private bool _perAssignReenter;

    /// <summary>Also takes hold of a main that is immune to disables.</summary>
    [Serialized]
    private bool _overridesImmunity;

    public bool OverridesImmunity => _overridesImmunity;

    public int Priority => _priority;

    /// <summary>Starts again when it is assigned while it lasts.</summary>
    public bool PerAssignReenter => _perAssignReenter;
}
