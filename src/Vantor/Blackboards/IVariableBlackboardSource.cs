namespace Vantor;

/// <summary>Stores a reference to a scene or asset blackboard in serialized form.</summary>
public sealed class IVariableBlackboardSource
{
    [Serialized]
    private List<EngineObject> _serializedObjects_Blackboard = [];

    [Serialized]
    private string _serializedJson_Blackboard = "";

    public IVariableBlackboard? Blackboard;

    public void Serialize() =>
        VSerialization.SerixSerialize(Blackboard, out _serializedObjects_Blackboard, out _serializedJson_Blackboard);

    public void Deserialize() =>
        VSerialization.SerixDeserialize(ref Blackboard, _serializedObjects_Blackboard, _serializedJson_Blackboard);
}
