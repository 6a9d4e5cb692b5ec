namespace Game;

/// <summary>Puts a style's two tentacles on the character, and hands them to its tentacle ability.</summary>
public sealed class EquipTentacleState : MonoStateComponent
{
    [Serialized]
    private VarField<TransformCVK, Transform> _tentaclePivot = new();

    /// <summary>The object of the style that holds both tentacles.</summary>
    [Serialized]
    public SceneObject TentaclePrefab;

    [Serialized]
    public Tail TentacleLeftAnimator;

    [Serialized]
    public Tail TentacleRightAnimator;

    /// <summary>Where the left tip rests.</summary>
    [Serialized]
    public Transform LeftTailFirstPos;

    [Serialized]
    public Transform RightTailFirstPos;

    /// <summary>What the left tip follows.</summary>
    [Serialized]
    public Transform LeftHeadTarget;

    [Serialized]
    public Transform RightHeadTarget;

    private Attachment _attachment;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var user = Main.GetDataSet<TentacleAbilityUserDataSet>();
        (user.TentacleLeftAnimator, user.TentacleRightAnimator) = (TentacleLeftAnimator, TentacleRightAnimator);
        (user.LeftTentacleFirstPos, user.RightTentacleFirstPos) = (LeftTailFirstPos, RightTailFirstPos);
        (user.LeftHeadTarget, user.RightHeadTarget) = (LeftHeadTarget, RightHeadTarget);
        _tentaclePivot.Get(VariableBlackboard);
        _attachment.Attach(TentaclePrefab.Transform, _tentaclePivot.Value);
        TentaclePrefab.SetActive(true);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _attachment.Detach();
        if (Alive(TentaclePrefab))
            TentaclePrefab.SetActive(false);
    }
}
