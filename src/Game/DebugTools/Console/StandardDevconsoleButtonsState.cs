namespace Game;

/// <summary>Adds a container that carries the interstitials' master switch; it has no options to show.</summary>
public sealed class StandardDevconsoleButtonsState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<boolCVK, bool> _interstitialsEnabled = new();

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _interstitialsEnabled.GetGlobal();
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        DebugConsole.AddOptionContainer(
            new StandardDevconsoleButtons { InterstitialEnabled = _interstitialsEnabled.Variable }
        );
    }
}

public sealed class StandardDevconsoleButtons
{
    public IVariable<bool>? InterstitialEnabled;
}
