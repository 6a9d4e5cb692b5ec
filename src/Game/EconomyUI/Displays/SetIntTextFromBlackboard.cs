namespace Game;

/// <summary>Shows a global integer when the application is prepared, and refreshes it whenever a channel is raised.</summary>
public sealed class SetIntTextFromBlackboard : ListeningApplicationBehaviour
{
    /// <summary>Refreshes the text.</summary>
    [Serialized]
    private EventSignalContainer EventSignal;

    [Serialized]
    private BlackboardKey BlackboardKey;

    /// <summary>Key of the displayed variable.</summary>
    [Serialized]
    private intCVK CVK;

    [Serialized]
    private Text Text;

    [Serialized]
    private string Prefix = "";

    [Serialized]
    private string Suffix = "";

    private IVariable<int>? variable;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        UpdateText();
        Listen(EventSignal, UpdateText);
    }

    public void UpdateText()
    {
        variable ??= CVK.GetGlobal(BlackboardKey);
        if (variable is not null)
            Text.Value = $"{Prefix}{variable.Value}{Suffix}";
    }
}
