namespace Game;

/// <summary>Plays the stun animation and shows its effects on the user until it is ended externally.</summary>
public class StunnedDisableState : GenericDisableState
{
    /// <summary>On the user's blackboard: what the effects are attached to.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _fxTransform = new();

    private readonly List<SceneObject> _instanceFXList = [];

    protected override void OnDisableBegin()
    {
        var data = Main.GetDataSet<StunnedDisableDataSet>();
        _fxTransform.Get(User.Blackboard());
        Play(data);
        var anchor = _fxTransform.Value ?? User.MovementTransform;
        foreach (var template in data.StunFXList)
        {
            var effect = User.GOPool!.Retrieve(template, anchor.Position, Quaternion.Identity)!;
            effect.Transform.SetParent(anchor);
            _instanceFXList.Add(effect);
        }
    }

    protected override void OnDisableEnd()
    {
        foreach (var effect in _instanceFXList)
            effect.GetComponent<GOPoolMember>()?.ReturnPool();
        _instanceFXList.Clear();
    }
}
