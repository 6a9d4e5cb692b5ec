/*
 * Fetches the projectile data on entry, then moves the main each frame; target and speed are read
 * anew, so changes apply on the next frame.
 */
namespace Game;

/// <summary>Flies a projectile main toward its target, or straight ahead.</summary>
public sealed class ProjectileAliveState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<ProjectileDataSet> _projectileData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _projectileData.GetDataSet(Main);
        this.OnUpdate(s => s.Fly());
    }

    private void Fly() =>
        Main.MovementTransform.Fly(_projectileData.Data.TargetTransform, _projectileData.Data.MoveSpeed * Time.Delta);
}
