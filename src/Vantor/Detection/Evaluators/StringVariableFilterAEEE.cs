namespace Vantor;

/// <summary>Accepts actors that hold one of the strings in a variable of their own blackboard.</summary>
public sealed class StringVariableFilterAEEE : ActorEnterExitEvaluator
{
    [Serialized]
    private stringCVK _stringVarCVK;

    [Serialized]
    private List<string> _allowedStrings = [];

    /// <summary>Built on first use and never rebuilt.</summary>
    public HashSet<string> AllowedStringSet => field ??= [.. _allowedStrings];

    public override bool EvaluateEnter(EnterExitDetectedActorInfo arg) =>
        _stringVarCVK.TryGet(arg.Actor.VariableBlackboard, out var variable)
        && AllowedStringSet.Contains(variable.Value);

    public override bool EvaluateExit(EnterExitDetectedActorInfo arg) => EvaluateEnter(arg);
}
