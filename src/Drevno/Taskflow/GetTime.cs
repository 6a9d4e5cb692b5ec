namespace Drevno.Taskflow;

/// <summary>Writes the game time in seconds into a variable.</summary>
[GraphInfo(category: "General")]
public sealed class GetTime : ActionTask
{
    [Serialized]
    public GraphParameter<float> TimeValue = new();

    protected override void OnExecute()
    {
        TimeValue.Value = (float)Time.Now;
        EndAction(true);
    }
}
