/*
 * Serves a value from the constant or from the bound variable, which is looked up again through
 * FindVariable on each access. Variables of exactly this type take the typed path without boxing;
 * others go through the untyped value and its runtime type, and a mismatch is logged instead of
 * thrown.
 */
namespace Engine;

/// <inheritdoc/>
public class GraphParameter<T> : GraphParameter
{
    [Serialized]
    private T? _constant;

    /// <summary>A missing variable, or one of another type, reads as the default and ignores writes.</summary>
    public T? Value
    {
        get => IsBound ? ReadVariable() : _constant;
        set
        {
            if (IsBound)
                WriteVariable(value);
            else
                _constant = value;
        }
    }

    /// <summary>
    /// A constant of a non-nullable value type is never null, so an unbound float counts as set
    /// even at 0.
    /// </summary>
    public override bool IsUnset => !IsBound && _constant is null;

    /// <summary>The variable's name, or the constant's text.</summary>
    public override string ToString() =>
        IsBound ? VariableName : (_constant as EngineObject)?.Name ?? _constant?.ToString() ?? "";

    private protected override void ReadConstant(TextNode node, ContentReader reader) =>
        _constant = (T?)reader.Read(node, typeof(T));

    private T? ReadVariable()
    {
        var variable = FindVariable();
        if (variable is IGraphVariable<T> typed)
            return typed.GetValue();
        // Lets a variable of a wider type serve: one declared as object that holds a float can be
        // read as a float. A null value gives the default without a log entry.
        var boxed = variable?.value;
        if (boxed is T value)
            return value;
        if (boxed is not null)
            LogOnce($"does not hold a {TypeNames.Of(typeof(T))}");
        return default;
    }

    private void WriteVariable(T? value)
    {
        // An object variable accepts a string, but an int variable refuses a float and keeps its
        // value. Null is refused by every value type, even a nullable one.
        var variable = FindVariable();
        if (variable is IGraphVariable<T> typed)
            typed.SetValue(value!);
        else if (variable is null)
            return;
        else if (value is null ? !variable.varType.IsValueType : variable.varType.IsInstanceOfType(value))
            variable.value = value;
        else
            LogOnce($"can't hold a {TypeNames.Of(value?.GetType() ?? typeof(T))}");
    }
}

/// <summary>A parameter that content must bind to a graph variable.</summary>
public sealed class BoundParameter<T> : GraphParameter<T>
{
    /// <summary>
    /// Makes Read throw for a constant.
    /// </summary>
    private protected override bool IsBlackboardOnly => true;
}
