namespace Vantor.Flowix;

/// <summary>A node that does one thing when a flow enters "In" and then continues on "Out".</summary>
public abstract class InOutFlowNode : FlowNode
{
    protected FlowOutput _out;

    /// <summary>Subclasses call this first and then add their own ports.</summary>
    protected override void RegisterPorts()
    {
        _out = AddFlowOutput("Out");
        AddFlowInput("In", In);
    }

    /// <summary>Does the work, then calls <see cref="_out"/> with the same context.</summary>
    protected abstract void In(FlowContext flow);
}
