namespace Game;

/// <summary>An authoring marker that removes itself in play.</summary>
public sealed class PrefabModificationDetector : Component
{
    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Application.IsPlaying)
            DestroyNow(this);
    }
}
