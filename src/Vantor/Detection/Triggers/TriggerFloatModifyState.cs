/*
 * Applies one arithmetic operation to a float on the blackboard of an actor whose collider enters
 * the trigger. OnTriggerEnter filters by engine tag and, if required, by the actor's own tags, and
 * then records the actor so that its further colliders have no effect. The operand is read from
 * this state's own blackboard at that moment. Nothing here reverts the change when the actor
 * leaves.
 */
namespace Vantor;

/// <summary>Modifies a variable of every actor that enters a trigger, once per actor and state entry.</summary>
public sealed class TriggerFloatModifyState : MonoStateComponent
{
    /// <summary>Used when the modifier variable is missing.</summary>
    [Serialized]
    private float _defaultModifierValue;

    /// <summary>Resolved on the entering actor's blackboard.</summary>
    [Serialized]
    private floatCVK _modifiedValueCVK;

    [Serialized]
    private floatCVK? _modifierValueCVK;

    /// <summary>The engine tag that the collider's object must have.</summary>
    [Serialized, TagName]
    private string _triggerTag = "";

    [Serialized]
    private TriggerDetector _triggerDetector;

    [Serialized]
    private Operation _operation = Operation.Add;

    [Serialized]
    private bool _requireExtraTagOnActor;

    [Serialized]
    private string _extraTag = "";

    /// <summary>Alternatives to the extra tag.</summary>
    [Serialized]
    private List<string> _extraTags = [];

    private readonly HashSet<IActor> _effectedActors = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // Lets an actor that was modified during an earlier entry be modified again.
        _effectedActors.Clear();
        this.SubscribeColliders(_triggerDetector, (s, other) => s.OnTriggerEnter(other));
    }

    private void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Tag != _triggerTag || other.GetPointedRootTransform().GetActor() is not { } actor)
            return;
        // An actor that fails the extra tag test is not recorded, so a later collider of it can
        // still pass.
        if (_effectedActors.Contains(actor) || (_requireExtraTagOnActor && !HasExtraTag(actor)))
            return;
        // Recorded before the lookup, so an actor without the variable is not tried again during
        // this entry either.
        _effectedActors.Add(actor);
        if (_modifiedValueCVK.TryGet(actor.VariableBlackboard, out var modified))
            modified.Value = Modify(modified.Value, FindModifier());
    }

    /// <summary>
    /// Without a TagContainer the test fails.
    /// </summary>
    private bool HasExtraTag(IActor actor) =>
        actor.GetComponent<TagContainer>() is { } container
        && (container.Contains(_extraTag) || _extraTags.Exists(container.Contains));

    private float FindModifier() =>
        Alive(_modifierValueCVK)
        && VariableBlackboard is { } blackboard
        && _modifierValueCVK.TryGet(blackboard, out var modifier)
            ? modifier.Value
            : _defaultModifierValue;

    /// <summary>
    /// The actor's value is the left operand: with value 10 and modifier 4, Subtract gives 6 and
    /// Divide gives 2.5. Dividing by zero gives infinity or NaN, not an exception.
    /// </summary>
    private float Modify(float value, float modifier) =>
        _operation switch
        {
            Operation.Multiply => modifier * value,
            Operation.Divide => value / modifier,
            Operation.Subtract => value - modifier,
            Operation.Add => modifier + value,
            _ => value,
        };

    public enum Operation
    {
        Multiply,
        Divide,
        Subtract,
        Add,
    }
}
