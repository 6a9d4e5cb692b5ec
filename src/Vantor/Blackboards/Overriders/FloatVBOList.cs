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

        /// <summary>
        /// Routes every later write through the change delegators. An existing variable keeps its own setting.
        /// </summary>
        [Serialized]
        public bool AllMustBeDelegated;
    }
}
