namespace Vantor;

/// <summary>The animation player of a main without a full character rig.</summary>
public sealed class OrdynClipsterDataSet : MBDataSet, IClipsterDataSet
{
    [Serialized]
    private AnimationPlayer? _clipster;

    public AnimationPlayer Clipster
    {
        get => _clipster!;
        set => _clipster = value;
    }

    /// <summary>An animator is also an animation player, so a model never needs one added.</summary>
    protected override void OnConfigureEditorData(IMainBehaviour? main)
    {
        base.OnConfigureEditorData(main);
        if (Alive(main))
            _clipster = main.GetComponentInChildren<AnimationPlayer>();
    }
}
