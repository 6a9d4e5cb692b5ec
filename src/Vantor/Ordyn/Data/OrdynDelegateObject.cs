namespace Vantor;

/// <summary>Goes to handlers that may write an answer into it.</summary>
public sealed class OrdynDelegateObject<T>
{
    public T DelegateObject = default!;
}
