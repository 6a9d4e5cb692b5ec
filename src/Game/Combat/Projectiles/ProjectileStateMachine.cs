/*
 * Starts in the alive state and moves to the dead state once the shared projectile data reports a
 * hit.
 */
namespace Game;

/// <summary>Keeps a projectile main alive until its data says that it has hit.</summary>
public sealed class ProjectileStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private VantDataSetGetter<ProjectileDataSet> _projectileData = new();

    [Serialized]
    private StateField _alive = new();

    [Serialized]
    private StateField _dead = new();

    protected override StateField InitialState => _alive;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        // Must run before the transition condition is evaluated, since that reads the fetched
        // data.
        _projectileData.GetDataSet(Main);
    }

    /// <summary>
    /// No way back is added here, so clearing Hit later does not by itself resume the flight.
    /// </summary>
    protected override void OnRequireAddTransitions() =>
        AddCallbackTransition(_alive, _dead, () => _projectileData.Data.Hit);
}
