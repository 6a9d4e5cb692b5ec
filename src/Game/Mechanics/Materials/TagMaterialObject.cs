namespace Game;

/// <summary>Labels the renderer on its object for the scene's <see cref="TagMaterialHandler"/>.</summary>
public sealed class TagMaterialObject : Component
{
    [Serialized]
    private string _tag = "";

    /// <summary>Only the handler's authoring operations change it.</summary>
    [Serialized]
    private bool _editorOnly;

    public string Tag
    {
        get => _tag;
        set => _tag = value;
    }

    public void ApplyMaterials(Material[] materials) => GetComponent<Renderer>()!.SharedMaterials = materials;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (!_editorOnly && TagMaterialHandler.IsInstanceReady)
            TagMaterialHandler.Instance!.Register(this);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        TagMaterialHandler.Instance?.Unregister(this);
    }
}
