namespace Game;

/// <summary>Lets content and animation events bind a piece of cloth to the rig above it.</summary>
public sealed class BoundCloth : Component
{
    [Serialized]
    private BoundSkinnedMesh _boundSkinnedMesh;

    public void BindCloth() => _boundSkinnedMesh.BindToAnimatorInHierarchy();
}
