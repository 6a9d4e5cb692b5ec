namespace Game;

/// <summary>Ends its main's disable on enter.</summary>
public sealed class RQClearDisableState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab = null;
    }
}
