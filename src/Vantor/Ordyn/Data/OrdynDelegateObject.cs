namespace Vantor;

/// <summary>A mutable result that event handlers may overwrite.</summary>
public sealed class OrdynDelegateObject<T>
{
    public T DelegateObject;
}
