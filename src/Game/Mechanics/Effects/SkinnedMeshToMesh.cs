using System.Collections;

namespace Game;

/// <summary>Feeds the current pose of a skinned mesh to a visual effect at a fixed rate.</summary>
public sealed class SkinnedMeshToMesh : Component
{
    [Serialized]
    public SkinnedMeshRenderer SkinnedMesh;

    [Serialized]
    public VisualEffect VFXGraph;

    /// <summary>Seconds between two refreshes.</summary>
    [Serialized]
    public float RefreshRate;

    private readonly Mesh _pose = new();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(Refresh());
    }

    private IEnumerator Refresh()
    {
        while (SceneObject.ActiveSelf)
        {
            SkinnedMesh.Bake(_pose);
            VFXGraph.Mesh = _pose;
            yield return Yielders.Get(RefreshRate);
        }
    }
}
