namespace Game;

/// <summary>Breaks its main when a character runs into it, so that no breakable ever blocks a path.</summary>
public sealed class BreakOnTouchState : MonoStateComponent
{
    [Serialized]
    private TriggerDetector _detector;

    /// <summary>The character needs one of these tags.</summary>
    [Serialized]
    private List<GenericKey> _breakerTags = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.SubscribeColliders(_detector, (s, collider) => s.OnTouch(collider));
    }

    private void OnTouch(Collider collider)
    {
        if (collider.GetFinalPointedColliderOwner(out var owner, out _) && owner.HasAnyTag(_breakerTags))
            RQAttributes.GetHealth(Main).SetCurrentMinimum();
    }
}
