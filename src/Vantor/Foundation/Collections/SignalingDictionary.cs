using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// A dictionary that raises events on additions and removals, exposed with abstract types and authored with concrete
/// ones. Authored entries are loaded by the first add, remove or indexer access, or by <see cref="InitializeIfNot"/>.
/// </summary>
public sealed class SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>
    : IDictionary<TKeyAbs, TValueAbs>,
        IStoreNotice
    where TKeyAbs : notnull
{
    [Serialized]
    private bool _isInitialized;

    /// <summary>The authored entries.</summary>
    [Serialized]
    private List<Setup> _setups = [];

    /// <summary>Takes the place of the authored entries when a stored dictionary has entries of other types.</summary>
    [Serialized]
    private List<MixedEntry> _mixedEntries = [];

    private readonly Dictionary<TKeyAbs, TValueAbs> _dictionary = [];

    public event Action<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>, TKeyAbs, TValueAbs>? onAdd;
    public event Action<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>, TKeyAbs, TValueAbs>? onRemove;
    public event Action<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>>? onChange;

    public int Count => _dictionary.Count;

    public bool IsReadOnly => false;

    public Dictionary<TKeyAbs, TValueAbs>.KeyCollection Keys => _dictionary.Keys;

    public Dictionary<TKeyAbs, TValueAbs>.ValueCollection Values => _dictionary.Values;

    ICollection<TKeyAbs> IDictionary<TKeyAbs, TValueAbs>.Keys => _dictionary.Keys;

    ICollection<TValueAbs> IDictionary<TKeyAbs, TValueAbs>.Values => _dictionary.Values;

    /// <summary>Replacing the value of an existing key raises no event.</summary>
    public TValueAbs this[TKeyAbs key]
    {
        get
        {
            InitializeIfNot();
            return _dictionary[key];
        }
        set
        {
            InitializeIfNot();
            var before = _dictionary.Count;
            _dictionary[key] = value;
            if (_dictionary.Count > before)
                RaiseAdded(key, value);
        }
    }

    /// <summary>
    /// Loads the authored entries. An entry with a duplicate key or an incompatible type is logged and skipped.
    /// </summary>
    public void InitializeIfNot()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        foreach (var entry in _mixedEntries)
            if (entry.Key is not null)
                _dictionary.TryAdd(entry.Key, entry.Value);
        if (_mixedEntries.Count > 0)
            return;
        foreach (var setup in _setups)
        {
            if (setup.Key is not TKeyAbs key || (setup.Value is not null && setup.Value is not TValueAbs))
                Log.Error($"The entry {setup.Key} = {setup.Value} does not match the dictionary's types");
            else if (!_dictionary.TryAdd(key, (TValueAbs)(object)setup.Value!))
                Log.Error($"The key {key} is authored twice in one dictionary");
        }
    }

    /// <summary>Adding an existing key logs an error and keeps the old value.</summary>
    public void Add(TKeyAbs key, TValueAbs value)
    {
        InitializeIfNot();
        if (_dictionary.TryAdd(key, value))
            RaiseAdded(key, value);
        else
            Log.Error($"The key {key} is already in the dictionary");
    }

    public bool Remove(TKeyAbs key)
    {
        InitializeIfNot();
        if (!_dictionary.Remove(key, out var value))
            return false;
        onRemove?.Invoke(this, key, value);
        onChange?.Invoke(this);
        return true;
    }

    public bool ContainsKey(TKeyAbs key) => _dictionary.ContainsKey(key);

    public bool TryGetValue(TKeyAbs key, [MaybeNullWhen(false)] out TValueAbs value) =>
        _dictionary.TryGetValue(key, out value);

    /// <summary>The overloads that take a pair neither raise events nor load the authored entries.</summary>
    public void Add(KeyValuePair<TKeyAbs, TValueAbs> item) => _dictionary.Add(item.Key, item.Value);

    public bool Remove(KeyValuePair<TKeyAbs, TValueAbs> item) => _dictionary.Remove(item.Key);

    public bool Contains(KeyValuePair<TKeyAbs, TValueAbs> item) => _dictionary.ContainsKey(item.Key);

    public void Clear() => _dictionary.Clear();

    public void CopyTo(KeyValuePair<TKeyAbs, TValueAbs>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<TKeyAbs, TValueAbs>>)_dictionary).CopyTo(array, arrayIndex);

    public Dictionary<TKeyAbs, TValueAbs>.Enumerator GetEnumerator() => _dictionary.GetEnumerator();

    IEnumerator<KeyValuePair<TKeyAbs, TValueAbs>> IEnumerable<KeyValuePair<TKeyAbs, TValueAbs>>.GetEnumerator() =>
        _dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _dictionary.GetEnumerator();

    /// <summary>Serialization and cloning capture the current contents.</summary>
    void IStoreNotice.BeforeStore()
    {
        if (!_isInitialized && _dictionary.Count == 0)
            return;
        InitializeIfNot();
        _setups =
        [
            .. from pair in _dictionary
            where pair.Key is TKeyCon && pair.Value is TValueCon or null
            select new Setup { Key = (TKeyCon)(object)pair.Key, Value = (TValueCon)(object)pair.Value! },
        ];
        _mixedEntries =
            _setups.Count < _dictionary.Count
                ? [.. _dictionary.Select(static pair => new MixedEntry { Key = pair.Key, Value = pair.Value })]
                : [];
    }

    void IStoreNotice.AfterLoad()
    {
        if (!_isInitialized)
            return;
        _dictionary.Clear();
        _isInitialized = false;
        InitializeIfNot();
    }

    private void RaiseAdded(TKeyAbs key, TValueAbs value)
    {
        onAdd?.Invoke(this, key, value);
        onChange?.Invoke(this);
    }

    public record struct Setup
    {
        [Serialized]
        public TKeyCon Key;

        [Serialized]
        public TValueCon Value;
    }

    private record struct MixedEntry
    {
        [Serialized]
        public TKeyAbs Key;

        [Serialized]
        public TValueAbs Value;
    }
}
