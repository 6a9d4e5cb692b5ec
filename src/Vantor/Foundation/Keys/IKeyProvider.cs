namespace Vantor;

public interface IKeyProvider<out T>
{
    T Key { get; }
}

/// <summary>An asset that provides a key.</summary>
public abstract class KeyProviderAsset<T> : DataAsset, IKeyProvider<T>
{
    public abstract T Key { get; }
}
