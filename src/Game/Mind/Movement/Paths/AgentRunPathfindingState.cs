namespace Game;

/// <summary>Keeps the path agent running, standing still until something sets its destination.</summary>
public sealed class AgentRunPathfindingState : MonoStateComponent
{
    private AIAgentDataSet _aiData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _aiData = Main.GetDataSet<AIAgentDataSet>();
        _aiData.Agent.destination = Main.MovementTransform.Position;
        _aiData.StartPathfinding();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _aiData.StopPathfinding();
    }
}
