namespace Drevno;

public enum Team
{
    Ally,
    Enemy,
    Unstated,
}

/// <summary>The side that an object is on. Direct damage applies only between different teams.</summary>
public sealed class TeamComponent : Component
{
    [Serialized]
    public Team Team;

    internal static Team Of(Component owner) => owner.RequireComponent<TeamComponent>()?.Team ?? Team.Unstated;
}
