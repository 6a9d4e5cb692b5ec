/*
 * Lets a flow graph send a named event to the social network. The flow goes on through the output
 * whether or not the event was sent.
 */
using Vantor.Flowix;

namespace Game;

/// <summary>Sends an event with a level index to the social network.</summary>
[GraphInfo("Send Socialnet Event", "Vantor/Analytics")]
public sealed class SendSocialnetEventNode : InOutFlowNode
{
    private ValueInput<int> _levelIndex;
    private ValueInput<string> _eventID;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _levelIndex = AddValueInput<int>("Level Index");
        _eventID = AddValueInput<string>("Event ID");
    }

    protected override void In(FlowContext flow)
    {
        // An unset ID becomes an empty name, and the index is sent without adding 1.
        var (name, level) = (_eventID.Value ?? "", _levelIndex.Value);
        if (Progression.TrySendSocial(name, level))
            Log.Info($"Sent Socialnet Event - {name} - level : {level}");
        _out.Call(flow);
    }
}
