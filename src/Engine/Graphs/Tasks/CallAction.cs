namespace Engine;

/// <summary>Runs authored calls and ends.</summary>
public sealed class CallAction : ActionTask
{
    [Serialized]
    public EngineEvent Calls = new();

    protected override void OnExecute()
    {
        Calls.Invoke();
        EndAction(true);
    }
}
