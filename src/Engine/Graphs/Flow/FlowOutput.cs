namespace Engine;

/// <summary>Passes a flow on to the connected inputs.</summary>
public sealed class FlowOutput(FlowNode node, string name) : NodePort(node, name)
{
    private Action<FlowContext>[] _targets = [];

    /// <summary>Runs everything downstream before it returns, unless the graph is stopped. Without a context it starts a new flow.</summary>
    public void Call(FlowContext flow = default)
    {
        foreach (var target in _targets)
        {
            if (!Node.Owner.IsRunning || !LoopGuard.TryEnter(this))
                return;
            try
            {
                target(flow);
            }
            catch (FlowEndedException)
            {
                // The node that threw it has logged the error.
            }
            finally
            {
                LoopGuard.Exit();
            }
        }
    }

    internal void Connect(FlowInput input) => _targets = [.. _targets, input.Handler];
}
