namespace Engine;

public interface IBatchedAgent
{
    /// <summary>The agent's index in its batch plus one; 0 when it is not in a batch.</summary>
    int EntityIndex { get; set; }
}

internal interface IAgentBatch
{
    void Run();

    void Clear();
}

/// <summary>All agents of one type, handed to one handler per physics step. Keep it in a static field.</summary>
public sealed class AgentBatch<T> : IAgentBatch
    where T : class, IBatchedAgent
{
    private readonly List<T> _agents = [];
    private readonly Action<T[], int> _handler;
    private T[] _snapshot = [];

    /// <param name="handler">Gets a snapshot and its length, and must skip agents that are removed while it runs.</param>
    public AgentBatch(Action<T[], int> handler)
    {
        _handler = handler;
        Navigation.Register(this);
    }

    public void Add(T agent)
    {
        if (agent.EntityIndex != 0)
            return;
        _agents.Add(agent);
        agent.EntityIndex = _agents.Count;
    }

    public void Remove(T agent)
    {
        if (agent.EntityIndex == 0)
            return;
        var last = _agents[^1];
        _agents[agent.EntityIndex - 1] = last;
        last.EntityIndex = agent.EntityIndex;
        _agents.RemoveAt(_agents.Count - 1);
        agent.EntityIndex = 0;
    }

    void IAgentBatch.Run()
    {
        var count = _agents.Count;
        if (_snapshot.Length < count)
            _snapshot = new T[_agents.Capacity];
        _agents.CopyTo(_snapshot);
        _handler(_snapshot, count);
        Array.Clear(_snapshot, 0, count);
    }

    void IAgentBatch.Clear()
    {
        foreach (var agent in _agents)
            agent.EntityIndex = 0;
        _agents.Clear();
    }
}
