namespace Game;

/// <summary>Remembers where a loose object starts.</summary>
public sealed class GrabObjectInitialState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<GrabObjectDataSet>().DefaultPosition = Main.MovePosition();
    }
}
