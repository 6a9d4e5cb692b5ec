namespace Vantor;

/// <summary>Anything that offers itself as one entry of a dictionary.</summary>
public interface IDictionaryPairProvider<TKey, TValue>
{
    TKey DictionaryKey { get; }

    TValue DictionaryValue { get; }
}
