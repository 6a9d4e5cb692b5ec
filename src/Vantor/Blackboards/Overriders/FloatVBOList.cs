namespace Vantor;

public sealed class FloatVBOList : VariableBlackboardOverrider
{
    [Serialized]
    private List<Info> _variables = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var info in _variables)
            blackboard.Install(info.Key, info.Value, info.AllMustBeDelegated);
    }

    public record struct Info
    {
        [Serialized]
        public floatCVK? Key;

        [Serialized]
        public float Value;

        /// <summary>Every later write asks the variable's change delegators. A variable that is there already keeps its own rule.</summary>
        [Serialized]
        public bool AllMustBeDelegated;
    }
}
