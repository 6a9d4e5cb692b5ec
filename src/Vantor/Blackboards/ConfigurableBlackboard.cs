namespace Vantor;

/// <summary>
/// A blackboard that starts empty. Its variables come from overriders, other blackboards and gameplay.
/// </summary>
public class ConfigurableBlackboard : CustomVariableBlackboard
{
    [Serialized]
    private bool _initializeAtAwake;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_initializeAtAwake)
            PrepareDataIfNot();
    }

    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() => [];
}
