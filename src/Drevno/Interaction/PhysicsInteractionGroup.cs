namespace Drevno;

/// <summary>Puts its object into a named group, which filters can test for.</summary>
public sealed class PhysicsInteractionGroup : Component
{
    [Serialized]
    public string GroupName = "Group-";
}
