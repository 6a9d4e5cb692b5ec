/*
 * Two independent states that overwrite one mark each, the layer or the engine tag, on the
 * movement transform's object. Entry remembers the value it finds, and exit writes it back only if
 * the return flag is set.
 */
namespace Game;

/// <summary>Sets the layer of the movement transform's object.</summary>
public sealed class RQOnEnterSetLayerMovementTransform : MonoStateComponent
{
    [Serialized, LayerName]
    private string _layer = "Player";

    [Serialized]
    private bool _onExitReturnDefault;

    private int _default;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var moved = Main.MovementTransform.SceneObject;
        // Has to be read before the next line replaces it.
        _default = moved.Layer;
        moved.Layer = Layers.Named(_layer);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // With the flag off the new layer outlasts the state, and a later entry on the same object
        // would record it as the default.
        if (_onExitReturnDefault)
            Main.MovementTransform.SceneObject.Layer = _default;
    }
}

/// <summary>Sets the engine tag of the movement transform's object.</summary>
public sealed class RQOnEnterSetTagMovementTransform : MonoStateComponent
{
    [Serialized, TagName]
    private string _tag = "Player";

    [Serialized]
    private bool _onExitReturnDefault;

    /// <summary>
    /// Taken again on each entry, so it holds the tag from just before the latest change.
    /// </summary>
    private string _default = "";

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var moved = Main.MovementTransform.SceneObject;
        _default = moved.Tag;
        moved.Tag = _tag;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_onExitReturnDefault)
            Main.MovementTransform.SceneObject.Tag = _default;
    }
}
