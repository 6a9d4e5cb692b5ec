namespace Game;

/// <summary>Makes the character face the world's forward.</summary>
public sealed class RQOverrideRotation : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynMovementDataSet>().DesiredLookRotation = Quaternion.Identity;
    }
}
