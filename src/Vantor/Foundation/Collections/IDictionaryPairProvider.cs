namespace Vantor;

/// <summary>An object that can be inserted into a dictionary as a key-value pair.</summary>
public interface IDictionaryPairProvider<TKey, TValue>
{
    TKey DictionaryKey { get; }

    TValue DictionaryValue { get; }
}
