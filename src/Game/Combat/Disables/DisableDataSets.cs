namespace Game;

/// <summary>The data of a disable that plays one animation.</summary>
public abstract class AnimatedDisableDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayDataSetup _playDataSetup;

    public ClipsterPlayData PlayData { get; private set; }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        PlayData = _playDataSetup.CreatePlayDataInstance();
    }
}

public sealed class KneelDisableDataSet : AnimatedDisableDataSet;

public sealed class StaggerDisableDataSet : AnimatedDisableDataSet;

/// <summary>Shared by the stun, electrocute and cloning disables.</summary>
public sealed class StunnedDisableDataSet : AnimatedDisableDataSet
{
    [Serialized]
    private List<SceneObject> _stunFXList = [];

    public List<SceneObject> StunFXList => _stunFXList;
}

public sealed class FreezeDisableDataSet : MBDataSet
{
    /// <summary>The effect shown when the freeze ends.</summary>
    [Serialized]
    private SceneObject _freezeBreakPrefab;

    [Serialized]
    private Material _iceMaterial;

    public SceneObject FreezeBreakPrefab => _freezeBreakPrefab;

    public Material IceMaterial => _iceMaterial;
}
