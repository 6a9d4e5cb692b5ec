namespace Game;

/// <summary>A mind state that runs the character's path agent and steers it every frame.</summary>
public abstract class PathMindState : InitializedMonoStateComponent
{
    protected AIAgentDataSet AIData { get; private set; }

    protected PathfindingCalculatorLite Agent => AIData.Agent;

    protected abstract void Steer();

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        AIData = Main.GetDataSet<AIAgentDataSet>();
        AIData.StartPathfinding();
        this.OnUpdate(s => s.Steer());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        AIData.StopPathfinding();
    }
}
