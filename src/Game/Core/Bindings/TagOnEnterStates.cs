namespace Game;

/// <summary>Adds tags to its main; they stay after the exit.</summary>
public sealed class RQAddMainTagOnEnterState : MonoStateComponent
{
    [Serialized]
    private List<GenericKey> _tagsToAdd = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var tag in _tagsToAdd)
            Main.AddTag(tag.ID);
    }
}

/// <summary>Removes tags from the main on another object.</summary>
public sealed class RQRemoveMainTagOnEnterState : MonoStateComponent
{
    [Serialized]
    private SceneObject _mainObject;

    [Serialized]
    private List<GenericKey> _tagsToRemove = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var main = _mainObject.GetComponent<IMainBehaviour>()!;
        foreach (var tag in _tagsToRemove)
            main.RemoveTag(tag.ID);
    }
}

/// <summary>Gives the main's moving object another engine tag and layer; they stay after the exit.</summary>
public sealed class RQChangeTagOnEnter : MonoStateComponent
{
    [Serialized, TagName]
    private string _transformTag = "";

    [Serialized, LayerName]
    private string _layerName = "";

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        new TagAndLayer(_transformTag, _layerName).ApplyTo(Main.MovementTransform.SceneObject);
    }
}
