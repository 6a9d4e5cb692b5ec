namespace Vantor;

/// <summary>Turns what is authored into what the variable starts with.</summary>
public interface IInitialVariableValueConverter<in TIn, out TOut>
{
    TOut GetInitialValue(TIn initialValue);
}

/// <summary>Starts a text variable with a key's id.</summary>
public readonly struct GenericKeyToStringConverter : IInitialVariableValueConverter<GenericKey, string>
{
    public string GetInitialValue(GenericKey initialValue) => initialValue.ID;
}
