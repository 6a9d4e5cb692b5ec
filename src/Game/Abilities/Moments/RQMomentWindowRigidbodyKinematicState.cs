/*
 * Opening the window looks up the user's movement data and makes its rigid body kinematic; closing
 * sets the flag to false.
 */
namespace Game;

/// <summary>Makes a character's body kinematic while a window is open.</summary>
public sealed class RQMomentWindowRigidbodyKinematicState : BaseOrdynMomentWindowEffectState
{
    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movementDataSet = new(
        DataSetInstallType.Single,
        DataSetAddressType.ContextUser
    );

    protected override void OnBeginStartFX()
    {
        _movementDataSet.GetDataSet(Main).Rigidbody.IsKinematic = true;
        VDebug.Log("Entered Kinematic State", this);
    }

    /// <summary>
    /// Reads the data set that OnBeginStartFX has looked up, so it relies on the window having
    /// opened.
    /// </summary>
    protected override void OnFinalizeCurrentFX() => _movementDataSet.Data.Rigidbody.IsKinematic = false;
}
