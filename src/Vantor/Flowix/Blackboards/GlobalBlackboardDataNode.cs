namespace Vantor.Flowix;

/// <summary>A node that works on the save files of some global blackboards.</summary>
public abstract class GlobalBlackboardDataNode(string verb) : InOutFlowNode
{
    [Serialized]
    public List<BlackboardKey?> BlackboardKeys = [];

    public override string Title =>
        $"{verb} Global Blackboards"
        + string.Concat(BlackboardKeys.OfType<BlackboardKey>().Select(key => $"\n[{key.BlackboardID}]"));
}
