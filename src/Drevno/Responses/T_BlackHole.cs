namespace Drevno;

/// <summary>Draws objects to a point and shrinks them, then returns them to their pool or destroys them.</summary>
public sealed class T_BlackHole : BaseTriggerResponse
{
    /// <summary>Seconds that an object takes to reach <see cref="movePosition"/>.</summary>
    [Serialized]
    private float destroyTime = 1;

    /// <summary>The point that objects are pulled to.</summary>
    [Serialized]
    private Transform movePosition;

    [Serialized]
    private Ease ease;

    /// <summary>A factor on the object's own scale.</summary>
    [Serialized]
    private float targetScale = 0.3f;

    /// <summary>Seconds that an object takes to shrink.</summary>
    [Serialized]
    private float scaleDuration = 0.9f;

    private readonly HashSet<SceneObject> _swallowing = [];

    public override void OnResponse(Collider interaction)
    {
        var target = interaction.SceneObject;
        _swallowing.RemoveWhere(static swallowed => !Alive(swallowed));
        if (!_swallowing.Add(target))
            return;
        var scale = target.Transform.LocalScale;
        var frozenBody = interaction.AttachedRigidbody is { IsKinematic: false } body ? body : null;
        interaction.Enabled = false;
        frozenBody?.IsKinematic = true;
        var shrinking = Tweens.Scale(target.Transform, scale * targetScale, scaleDuration).Ease(ease);
        Tweens.Move(target.Transform, movePosition.Position, destroyTime).Ease(ease).OnDone(Finish);

        void Finish()
        {
            _swallowing.Remove(target);
            shrinking.Stop();
            if (!PoolManager.TryReturn(target))
            {
                Destroy(target);
                return;
            }
            // Restore the object for the pool's next user.
            target.Transform.LocalScale = scale;
            interaction.Enabled = true;
            frozenBody?.IsKinematic = false;
        }
    }
}
