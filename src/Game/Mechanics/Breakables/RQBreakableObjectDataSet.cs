namespace Game;

public sealed class RQBreakableObjectDataSet : MBDataSet
{
    /// <summary>The intact model.</summary>
    [Serialized]
    private SceneObject _nonFragmentParent;

    /// <summary>Inactive until the break; each fragment has a rigid body.</summary>
    [Serialized]
    private SceneObject _fragmentParent;

    public SceneObject NonFragmentParent => _nonFragmentParent;

    public SceneObject FragmentParent => _fragmentParent;
}
