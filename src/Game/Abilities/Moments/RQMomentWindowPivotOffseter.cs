/*
 * Opening the window finds the pivot through the user's blackboard and stores its local pose. Each
 * update then writes the desired pose, and closing writes the stored one back.
 */
namespace Game;

/// <summary>Holds a pivot of the user's rig at a local pose while a window is open, then restores it.</summary>
public sealed class RQMomentWindowPivotOffseter : MomentWindowUpdateState
{
    [Serialized]
    private VarField<TransformCVK, Transform> _pivotTransformCVK = new();

    [Serialized]
    private Vector3 _desiredPivotPosition;

    /// <summary>Euler angles.</summary>
    [Serialized]
    private Vector3 _desiredPivotRotation;

    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _mainUsedMainData = new();

    /// <summary>
    /// Taken anew at each opening, before the first update overwrites the pose.
    /// </summary>
    private Vector3 _storedPosition;
    private Quaternion _storedRotation;

    protected override void OnBeginStartFX()
    {
        _pivotTransformCVK.Get(_mainUsedMainData.GetDataSet(Main).User?.GetBlackboard());
        if (_pivotTransformCVK.Value is { } pivot)
            (_storedPosition, _storedRotation) = (pivot.LocalPosition, pivot.LocalRotation);
    }

    /// <summary>
    /// Written again in every frame, so a change that other code makes to the pivot lasts only
    /// until the next update.
    /// </summary>
    protected override void OnWindowUpdate() => SetPose(_desiredPivotPosition, MathUtil.Euler(_desiredPivotRotation));

    protected override void OnFinalizeCurrentFX() => SetPose(_storedPosition, _storedRotation);

    private void SetPose(Vector3 position, Quaternion rotation)
    {
        // The pivot may be missing or destroyed by the time of a write, even of the restoring one.
        if (_pivotTransformCVK.Value is var pivot && Alive(pivot))
            (pivot.LocalPosition, pivot.LocalRotation) = (position, rotation);
    }
}
