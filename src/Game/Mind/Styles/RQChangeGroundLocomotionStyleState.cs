namespace Game;

/// <summary>Selects a locomotion style, also while the interaction styles are in use.</summary>
public sealed class RQChangeGroundLocomotionStyleState : MonoStateComponent
{
    [Serialized]
    private int _desiredStyleIndex;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentLocomotionStyleUsageData>("LocomotionStyle").CurrentLocomotionIndex = _desiredStyleIndex;
    }
}
