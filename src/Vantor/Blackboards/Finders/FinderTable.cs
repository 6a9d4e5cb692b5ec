using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Maps keys to finder setups and lists the wildcard setups that accept any key.</summary>
internal sealed class FinderTable<TSetup>
    where TSetup : FinderSetup
{
    private readonly Dictionary<IVariableKeyProvider, TSetup> _byKey = [];

    public List<TSetup> Anything { get; } = [];

    public bool TryGet(IVariableKeyProvider key, [NotNullWhen(true)] out TSetup? setup) =>
        _byKey.TryGetValue(key, out setup);

    /// <summary>The first setup that lists a key wins. Invalid entries are logged and skipped.</summary>
    public void Add(IEnumerable<TSetup> setups, Func<TSetup, bool> checksForAnything, EngineObject finder)
    {
        foreach (var setup in setups)
        {
            if (checksForAnything(setup))
            {
                Anything.Add(setup);
                continue;
            }
            if (setup.IsListMissing)
                Log.Error($"A setup of {finder} has no key list", finder);
            foreach (var key in setup.Keys)
            {
                if (!Alive(key) || !_byKey.TryAdd(key, setup))
                    Log.Error($"{finder} has a duplicate or null key: {key}", finder);
            }
        }
    }
}
