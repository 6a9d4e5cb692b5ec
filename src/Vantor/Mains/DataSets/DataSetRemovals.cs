namespace Vantor;

/// <summary>Tracks a registry's data sets so that they are notified and removed when their main requests it.</summary>
internal sealed class DataSetRemovals
{
    private readonly Dictionary<IMainBehaviour, List<DataSetInfo>> _installed = [];
    private readonly Action<IMainBehaviour> _drop;
    private readonly Action<IMainBehaviour> _remove;

    public DataSetRemovals(Action<IMainBehaviour> drop) => (_drop, _remove) = (drop, Remove);

    /// <summary>Returns the data sets installed on a main. The first call subscribes to its removal request.</summary>
    public List<DataSetInfo> Of(IMainBehaviour main)
    {
        if (!_installed.TryGetValue(main, out var infos))
        {
            _installed[main] = infos = [];
            main.requestRemoveData += _remove;
        }
        return infos;
    }

    public void Clear() => _installed.Clear();

    private void Remove(IMainBehaviour main)
    {
        main.requestRemoveData -= _remove;
        if (!_installed.Remove(main, out var infos))
            return;
        foreach (var info in infos)
        {
            main.DataSetInfos.Remove(info);
            info.DataSet.OnRemoveData(main);
        }
        _drop(main);
    }
}
