/*
 * Flattens the authored parameters into one sorted list of writes when the first moment arrives,
 * then filters that list by moment on each later call. The base class turns the state callbacks
 * into Run calls, and ParameterToSet.Write does the assignment.
 */
namespace Drevno;

/// <summary>Sets animator parameters at moments of a state: floats first, then integers, bools and triggers.</summary>
public sealed class SetParameterAnimator : TimedStateBehaviour
{
    [Serialized]
    public ParameterToSet[] ParametersToSet = [];

    private List<(ParameterToSet Parameter, SetParameter Value)>? _writes;

    public void Initialize()
    {
        _writes = [];
        // The key includes the moment, so a parameter may be set on enter and again on exit. A
        // second value for the same moment is logged and dropped, so the first one wins.
        var seen = new HashSet<(AnimatorParameterType, string, UpdateTime)>();
        foreach (
            var parameter in ParametersToSet
                .Where(parameter => Enum.IsDefined(parameter.ParameterType))
                .OrderBy(parameter => parameter.ParameterType)
        )
        foreach (var value in parameter.SetValues)
            if (seen.Add((parameter.ParameterType, parameter.Name, value.UpdateTime)))
                _writes.Add((parameter, value));
            else
                Log.Error($"The animator parameter {parameter.Name} is set twice at {value.UpdateTime}");
    }

    protected override void Run(Animator animator, UpdateTime moment)
    {
        if (_writes is null)
            Initialize();
        foreach (var (parameter, value) in _writes!)
            if (value.UpdateTime == moment)
                parameter.Write(animator, value);
    }
}
