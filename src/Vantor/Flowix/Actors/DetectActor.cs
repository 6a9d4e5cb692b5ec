namespace Vantor.Flowix;

/// <summary>Continues only when an object belongs to an actor of a given faction.</summary>
[GraphInfo("Detect Actor", "Vantor/Actor", Description = "Detects actor")]
public sealed class DetectActor : InOutFlowNode
{
    /// <summary>The object must also have a tag container with the "Required Object Tag".</summary>
    [Serialized]
    public bool RequireTagContainer;

    private ValueInput<SceneObject> _sceneObject;
    private ValueInput<stringCVK> _factionKey;
    private ValueInput<string> _faction;
    private ValueInput<string> _requiredTag;
    private IActor? _actor;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _sceneObject = AddValueInput<SceneObject>("SceneObject");
        _factionKey = AddValueInput<stringCVK>("FactionCVK");
        _faction = AddValueInput<string>("Faction");
        _requiredTag = AddValueInput<string>("Required Object Tag");
        AddValueOutput("Detected Actor", () => _actor);
    }

    protected override void In(FlowContext flow)
    {
        var target = _sceneObject.Value;
        if (!Alive(target) || target.GetActor() is not { } actor || !HasTag(target) || !IsOfFaction(actor))
            return;
        _actor = actor;
        _out.Call(flow);
    }

    private bool HasTag(SceneObject target) =>
        !RequireTagContainer || target.GetComponent<TagContainer>()?.Contains(_requiredTag.Value ?? "") == true;

    private bool IsOfFaction(IActor actor) =>
        _factionKey.Value is { } key
        && key.TryGet(actor.VariableBlackboard, out var faction)
        && faction.Value == _faction.Value;
}
