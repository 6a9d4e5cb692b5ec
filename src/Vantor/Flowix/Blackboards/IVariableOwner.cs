namespace Vantor.Flowix;

/// <summary>A component that provides values by key without having a blackboard.</summary>
public interface IVariableOwner
{
    event Action<IVariableKeyProvider> onVariableSetValue;

    IVariableOwnerType OwnerType { get; }

    T GetVariableValue<T>(IVariableKeyProvider key);

    void SetVariableValue<T>(IVariableKeyProvider key, T value);

    bool ContainsVariable(IVariableKeyProvider key);
}

public interface IVariableOwnerType
{
    string ID { get; }
}
