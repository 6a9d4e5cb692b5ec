namespace Vantor;

/// <summary>An object with a string ID.</summary>
public interface IStringKeyProvider
{
    string StringID { get; }

    void SetIDEditor(string id);
}

/// <summary>Identifies a variable: either a key asset or a pseudo key created at run time.</summary>
public interface IVariableKeyProvider : IStringKeyProvider
{
    bool ShowInSceneGUI { get; }

    string GlobalBlackboardID { get; }

    string VariableID { get; }

    Type ValueType { get; }

    List<string>? ImportableBlackboardIDs { get; }

    object? CopyValue(IVariable variable);
}

/// <summary>Identifies a variable with a known value type.</summary>
public interface IVariableKeyProvider<T> : IVariableKeyProvider
{
    IVariable<T>? CastVariable(IVariable? variable);

    IVariable<T>? Get(IVariableBlackboard? blackboard);

    CustomVariable<T> CreateVariable(T value);
}

public interface ICustomVariableKeyProvider : IVariableKeyProvider
{
    Type VariableType { get; }
}
