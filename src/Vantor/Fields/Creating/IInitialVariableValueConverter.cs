namespace Vantor;

/// <summary>Converts an authored value to a variable's initial value.</summary>
public interface IInitialVariableValueConverter<in TIn, out TOut>
{
    TOut GetInitialValue(TIn initialValue);
}

/// <summary>Initializes a string variable with a key's ID.</summary>
public readonly struct GenericKeyToStringConverter : IInitialVariableValueConverter<GenericKey, string>
{
    public string GetInitialValue(GenericKey initialValue) => initialValue.ID;
}
