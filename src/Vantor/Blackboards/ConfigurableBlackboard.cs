namespace Vantor;

/// <summary>Starts empty: all its variables come from overriders, other blackboards and play.</summary>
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
