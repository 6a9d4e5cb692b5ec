namespace Vantor;

/// <summary>
/// References a data set by type and address, and caches the last result. It has one owner; use <see cref="Copy"/> to
/// pass it on.
/// </summary>
public class VantDataSetGetter<TDataSet>
    where TDataSet : class
{
    [Serialized]
    private DataSetAddressType _addressType;

    [Serialized]
    private DataSetInstallType _installType;

    [Serialized]
    private GenericKey? _dictionaryKey;

    /// <summary>Used for data sets that are installed by index.</summary>
    [Serialized]
    private int _index;

    [Serialized]
    private VantAssetRelationStack? _relationStack;

    /// <summary>The group used by the FromGroupFirstMember address.</summary>
    [Serialized]
    private GenericKey? _groupTag;

    /// <summary>Number of users to go up for the UserOfUser address.</summary>
    [Serialized]
    private int _userDepth;

    public VantDataSetGetter() { }

    public VantDataSetGetter(DataSetInstallType installType, DataSetAddressType addressType) =>
        (_installType, _addressType) = (installType, addressType);

    /// <summary>The most recently resolved data set.</summary>
    public TDataSet Data { get; private set; }

    protected virtual bool KnowsGroups => true;

    public static List<IMainBehaviour>? GetGlobalList(string id) => VMainUtility.GetGlobalList(id);

    public IMainBehaviour? GetAddressMain(IMainBehaviour context) =>
        KnowsGroups || _addressType != DataSetAddressType.FromGroupFirstMember
            ? MainAddress.Find(context, _addressType, _relationStack, _userDepth, _groupTag)
            : context;

    /// <summary>Resolves the data set again. Throws if the addressed main does not have it.</summary>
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

    /// <summary>Returns an unresolved copy.</summary>
    public VantDataSetGetter<TDataSet> Copy()
    {
        var copy = (VantDataSetGetter<TDataSet>)MemberwiseClone();
        copy.Data = null!;
        return copy;
    }
}
