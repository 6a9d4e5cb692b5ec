namespace Engine;

/// <summary>A state of a state graph.</summary>
internal sealed class GraphState
{
    /// <summary>Started in order on entry; they then run in parallel.</summary>
    [Serialized]
    public List<ActionTask> Actions = [];

    /// <summary>Checked in order every frame.</summary>
    [Serialized]
    public List<Transition> Transitions = [];

    internal sealed class Transition
    {
        [Serialized]
        public string To = "";

        /// <summary>Without a condition the transition is taken when all actions have ended.</summary>
        [Serialized]
        public ConditionTask? When;
    }
}
