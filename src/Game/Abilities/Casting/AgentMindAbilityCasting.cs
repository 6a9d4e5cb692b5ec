/*
 * Subscribes on enter to run the inherited casting check on each update, which also drives the
 * slot's cooldown.
 */
namespace Game;

/// <summary>Runs the casting decision every frame.</summary>
public class AgentMindAbilityCasting : BaseMindAbilityCasting
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUpdate(s => s.DoAbilityCastingCheck());
    }
}

public sealed class AgentMindAbilityCastingNotOccupied : AgentMindAbilityCasting;
