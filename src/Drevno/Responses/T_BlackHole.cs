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
        var poolable = target.GetComponent<IPoolableObject>();
        var activateTime = poolable?.ActivateTime;
        var scale = target.Transform.LocalScale;
        var (start, end) = (target.Transform.Position, movePosition.Position);
        var frozenBody = interaction.AttachedRigidbody is { IsKinematic: false } body ? body : null;
        var colliders = target.GetComponentsInChildren<Collider>().Where(static collider => collider.Enabled).ToArray();
        foreach (var collider in colliders)
            collider.Enabled = false;
        frozenBody?.IsKinematic = true;
        var shrinking = Tweens.Scale(target.Transform, scale * targetScale, scaleDuration).Ease(ease);
        Tween pulling = null!;
        pulling = Tweens.Float(target.Transform, 0, 1, destroyTime, Pull).Ease(ease).OnDone(Finish);

        void Pull(float progress)
        {
            // Something else may have returned it to its pool, which may already have handed it out again.
            if (target.ActiveInHierarchy && poolable?.ActivateTime == activateTime)
            {
                target.Transform.Position = Vector3.Lerp(start, end, progress);
                return;
            }
            pulling.Stop();
            Release();
        }

        void Finish()
        {
            if (PoolManager.TryReturn(target))
                Release();
            else
                Destroy(target);
        }

        // Restores the object for the pool's next user.
        void Release()
        {
            _swallowing.Remove(target);
            shrinking.Stop();
            target.Transform.LocalScale = scale;
            foreach (var collider in colliders)
                collider.Enabled = true;
            frozenBody?.IsKinematic = false;
        }
    }
}
