/*
 * Lends the character's bullet pivot to the style's weapon: on entry it moves under the muzzle
 * transform, and on exit it returns to its stored parent and local pose.
 */
namespace Game;

/// <summary>Moves the character's bullet pivot to the muzzle of the style's weapon.</summary>
public sealed class PivotParentState : InitializedMonoStateComponent
{
    [Serialized]
    private Transform _pivotOnStyle;

    private Transform? _bulletPivot;
    private Transform? _parentStore;
    private (Vector3 Position, Quaternion Rotation) _localPose;

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Kept in a field so that the exit restores this same transform, even if the data set
        // holds another by then.
        _bulletPivot = Main.GetDataSet<AgentShootingData>().bulletPivot;
        if (!Alive(_bulletPivot))
            return;
        _parentStore = _bulletPivot.Parent;
        // Read before SetParent, which makes the local pose relative to the new parent.
        _localPose = (_bulletPivot.LocalPosition, _bulletPivot.LocalRotation);
        _bulletPivot.SetParent(_pivotOnStyle);
        _bulletPivot.SetPositionAndRotation(_pivotOnStyle.Position, _pivotOnStyle.Rotation);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (!Alive(_bulletPivot))
            return;
        // The parent comes first, because the stored pose is relative to it.
        _bulletPivot.SetParent(_parentStore);
        // Otherwise the next weapon would shoot from this muzzle's last pose.
        (_bulletPivot.LocalPosition, _bulletPivot.LocalRotation) = _localPose;
        Log.Info($"{_bulletPivot.SceneObject}setparentto :{_parentStore}");
    }
}
