namespace Vantor;

/// <summary>Names a data set by its type and the main that has it, and remembers the one found last. Owned by one object: to hand it on, <see cref="Copy"/> it.</summary>
public class VantDataSetGetter<TDataSet>
    where TDataSet : class
{
    [Serialized]
    private DataSetAddressType _addressType;

    [Serialized]
    private DataSetInstallType _installType;

    [Serialized]
    private GenericKey? _dictionaryKey;

    [Serialized]
    private int _index;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    [Serialized]
    private GenericKey? _groupTag;

    [Serialized]
    private int _userDepth;

    public VantDataSetGetter() { }

    public VantDataSetGetter(DataSetInstallType installType, DataSetAddressType addressType) =>
        (_installType, _addressType) = (installType, addressType);

    /// <summary>The data set found last.</summary>
    public TDataSet Data { get; private set; } = null!;

    protected virtual bool KnowsGroups => true;

    public static List<IMainBehaviour>? GetGlobalList(string id) => VMainUtility.GetGlobalList(id);

    public IMainBehaviour? GetAddressMain(IMainBehaviour context) =>
        KnowsGroups || _addressType != DataSetAddressType.FromGroupFirstMember
            ? MainAddress.Find(context, _addressType, _relationStack, _userDepth, _groupTag)
            : context;

    /// <summary>Finds the data set anew; throws when the main at the address has none.</summary>
    public TDataSet GetDataSet(IMainBehaviour context)
    {
        if (_addressType == DataSetAddressType.Global)
        {
            if (_installType == DataSetInstallType.Index)
            {
                Log.Error("Not supported!");
                return null!;
            }
            return Data =
                _installType == DataSetInstallType.Single
                    ? GlobalDataSets.GetDataSet<TDataSet>()!
                    : GlobalDataSets.GetDataSet<TDataSet>(_dictionaryKey!.ID);
        }
        return Data = GetAddressMain(context) is not { } main
            ? null!
            : _installType switch
            {
                DataSetInstallType.Key => main.GetDataSet<TDataSet>(_dictionaryKey!.ID),
                DataSetInstallType.Index => main.GetDataSet<TDataSet>(_index),
                _ => main.GetDataSet<TDataSet>(),
            };
    }

    /// <summary>The authored address, with nothing found yet.</summary>
    public VantDataSetGetter<TDataSet> Copy()
    {
        var copy = (VantDataSetGetter<TDataSet>)MemberwiseClone();
        copy.Data = null!;
        return copy;
    }
}
