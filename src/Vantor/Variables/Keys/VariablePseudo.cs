namespace Vantor;

/// <summary>Identifies a variable that has no key asset by its ID and value type.</summary>
public struct VariablePseudo : IVariableKeyProvider, IEquatable<VariablePseudo>
{
    private string? _id;
    private readonly List<string>? _importableBlackboardIDs;
    private readonly bool _createdPseudoIDs;

    public VariablePseudo(string id, Type valueType)
    {
        _id = id;
        _importableBlackboardIDs = [];
        _createdPseudoIDs = true;
        ValueType = valueType;
    }

    public readonly string StringID => _id ?? "";

    public readonly string VariableID => _id ?? "";

    public readonly bool ShowInSceneGUI => false;

    public readonly string GlobalBlackboardID => "Pseudo-" + ValueType?.Name;

    public Type ValueType { get; }

    public readonly List<string>? ImportableBlackboardIDs => _importableBlackboardIDs;

    public void SetIDEditor(string id) => _id = id;

    public readonly object? CopyValue(IVariable variable) => null;

    public readonly bool Equals(VariablePseudo other) =>
        _id == other._id
        && _importableBlackboardIDs == other._importableBlackboardIDs
        && _createdPseudoIDs == other._createdPseudoIDs
        && ValueType == other.ValueType;

    public override readonly bool Equals(object? other) => other is VariablePseudo pseudo && Equals(pseudo);

    public override readonly int GetHashCode() => HashCode.Combine(_id, ValueType);
}
