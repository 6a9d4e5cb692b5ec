namespace Vantor.Flowix;

/// <summary>A graph blackboard, which framework code can use like one of its own: a key's id is the variable's name.</summary>
public class Blackboard : GraphBlackboard, IVariableBlackboard
{
    public BBType BlackboardType => BBType.Flowix;

    /// <summary>A variable hides the parent's of the same name.</summary>
    public Dictionary<string, IVariable> StringKeyDictionary =>
        AllVariables
            .DistinctBy(variable => variable.Name)
            .ToDictionary(variable => variable.Name, variable => (IVariable)variable);

    public List<IVariable> Variables => [.. AllVariables.Cast<IVariable>()];

    public List<VariablePseudo> VariablePseudos =>
        [.. AllVariables.Select(variable => new VariablePseudo(variable.Name, variable.varType))];

    public void CreateAdd(IVariableKeyProvider key) => AddVariable(key.VariableID, key.ValueType);

    public void CreateAdd(string key, Type valueType, object? defaultValue) =>
        AddVariable(key, valueType).value = defaultValue;

    public void SetValueOrCreateNewAndSet(string key, Type valueType, object? defaultValue) =>
        (GetVariable(key) ?? AddVariable(key, valueType)).value = defaultValue;

    /// <summary>Copies the value; the given variable is never inserted.</summary>
    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, IVariable variable) =>
        SetValueOrCreateNewAndSet(key, variable.BoxedValue);

    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, object? value) =>
        SetValueOrCreateNewAndSet(key.VariableID, key.ValueType, value);

    /// <summary>Never creates the variable.</summary>
    public IVariable<T>? Get<T>(IVariableKeyProvider<T> key, bool canBeAddedAtRuntime) => Get<T>(key.VariableID);

    public IVariable<T>? Get<T>(string keyId) => GetVariable(keyId) as Variable<T>;

    public IVariable? GetBoxed(IVariableKeyProvider key) => GetBoxed(key.VariableID);

    public IVariable? GetBoxed(string keyId) => GetVariable(keyId) as Variable;

    public bool HasKey(IVariableKeyProvider key, bool withFinders) => GetVariable(key.VariableID) is not null;

    public void Remove(IVariableKeyProvider key) => RemoveVariable(key.VariableID);

    public virtual void SaveBlackboardToFile() => Log.Info("Must be global", this);

    public virtual void LoadBlackboardFromFile() => Log.Info("Must be global", this);

    public void OverrideBlackboard(IVariableBlackboard blackboard) => Log.Error("NOT IMPLEMENTED!", this);

    public void ReplaceOrCreateAdd(IVariableKeyProvider key, IVariable variable) =>
        Log.Info("Not Allowed for now...", this);

    public void InsertVariable(IVariableKeyProvider key, IVariable variable) =>
        Log.Error("Won't work in Flowix blackboards!", this);

    protected override IGraphVariable CreateVariable(Type type) =>
        (Variable)Activator.CreateInstance(typeof(Variable<>).MakeGenericType(type))!;
}
