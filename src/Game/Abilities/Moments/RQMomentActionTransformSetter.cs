namespace Game;

/// <summary>Activates an object and moves it to a pivot of the ability's user.</summary>
public sealed class RQMomentActionTransformSetter : BaseOrdynMomentActionState
{
    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _mainUsedMainData = new();

    [Serialized]
    private SceneObject _objectToSet;

    [Serialized]
    private TransformCVK _pivotFromUser;

    /// <summary>Also give the object the user's rotation.</summary>
    [Serialized]
    private bool _useDirectionOfUser;

    protected override void OnMomentAction()
    {
        if (_mainUsedMainData.GetDataSet(Main).User is not { } user)
            return;
        _objectToSet.Transform.Position = user.Pivot(_pivotFromUser).Position;
        if (_useDirectionOfUser)
            _objectToSet.Transform.Rotation = user.MovementTransform.Rotation;
        _objectToSet.SetActive(true);
    }
}
