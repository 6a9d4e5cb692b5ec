namespace Vantor;

/// <summary>A map from variable keys to variables.</summary>
public interface IVariableBlackboard
{
    BBType BlackboardType { get; }

    void CreateAdd(IVariableKeyProvider key);

    void CreateAdd(string key, Type valueType, object? defaultValue);

    void SetValueOrCreateNewAndSet(string key, Type valueType, object? defaultValue);

    void SetValueOrCreateNewAndSet(IVariableKeyProvider key, IVariable variable);

    void SetValueOrCreateNewAndSet(IVariableKeyProvider key, object? value);

    IVariable<T>? Get<T>(IVariableKeyProvider<T> key, bool canBeAddedAtRuntime);

    IVariable<T>? Get<T>(string keyId);

    IVariable? GetBoxed(IVariableKeyProvider key);

    IVariable? GetBoxed(string keyId);

    Dictionary<string, IVariable> StringKeyDictionary { get; }

    List<IVariable> Variables { get; }

    List<VariablePseudo> VariablePseudos { get; }

    /// <summary>The name of the object or asset that holds the blackboard.</summary>
    string Name { get; }

    bool HasKey(IVariableKeyProvider key, bool withFinders);

    void SaveBlackboardToFile();

    void LoadBlackboardFromFile();

    /// <summary>Writes this blackboard's values into the given blackboard.</summary>
    void OverrideBlackboard(IVariableBlackboard blackboard);

    void Remove(IVariableKeyProvider key);

    void ReplaceOrCreateAdd(IVariableKeyProvider key, IVariable variable);

    void InsertVariable(IVariableKeyProvider key, IVariable variable);
}

/// <summary>Whether a blackboard belongs to a flow graph or to the framework.</summary>
public enum BBType
{
    Flowix,
    Vantor,
}

/// <summary>A framework blackboard, as opposed to that of a flow graph.</summary>
public interface ICustomVariableBlackboard : IVariableBlackboard
{
    bool IsGlobal { get; }

    Dictionary<IVariableKeyProvider, IVariable> Dictionary { get; }

    void ApplyOverrideBlackboards();

    void CreateInitialDictionary();

    void InitializeStandard();
}
