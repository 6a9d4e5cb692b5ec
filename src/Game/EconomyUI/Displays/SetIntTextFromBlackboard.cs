namespace Game;

/// <summary>Shows a global whole number as it stands when the application is prepared, and again at each signal.</summary>
public sealed class SetIntTextFromBlackboard : DirezizApplicationBehaviour
{
    [Serialized]
    private EventSignalContainer EventSignal;

    [Serialized]
    private BlackboardKey BlackboardKey;

    [Serialized]
    private intCVK CVK;

    [Serialized]
    private Text Text;

    [Serialized]
    private string Prefix = "";

    [Serialized]
    private string Suffix = "";

    private readonly Action _updateText;
    private IVariable<int>? variable;

    public SetIntTextFromBlackboard() => _updateText = UpdateText;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        UpdateText();
        EventSignal.Register(_updateText);
    }

    public void UpdateText()
    {
        variable ??= CVK.GetGlobal(BlackboardKey);
        if (variable is not null)
            Text.Value = $"{Prefix}{variable.Value}{Suffix}";
    }

    protected override void OnValidDestroy()
    {
        EventSignal.Unregister(_updateText);
        base.OnValidDestroy();
    }
}
