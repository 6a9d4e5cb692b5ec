namespace Vantor;

/// <summary>Holds an authored data set and installs it on a main or globally.</summary>
public class VantDataSetInstaller<TDataSet>
    where TDataSet : MBDataSet
{
    [Serialized]
    private Transform? _transform;

    [Serialized]
    private string _editorID = "";

    [Serialized]
    private DataSetInstallType _installType;

    [Serialized]
    public GenericKey? Key;

    /// <summary>The data with its initial values.</summary>
    [Serialized]
    public TDataSet DataSet;

    public string EditorID => _editorID;

    public Transform? Transform
    {
        get => _transform;
        set
        {
            _transform = value;
            DataSet.Transform = value;
        }
    }

    /// <summary>Installs globally if the main is null.</summary>
    public void InstallField(IMainBehaviour? main)
    {
        if (Alive(Key))
            DataSet.Key = Key.ID;
        if (Alive(_transform))
            DataSet.Transform = _transform;
        DataSet.InstallType = _installType;
        if (Alive(main))
            InstallOn(main);
        else if (_installType == DataSetInstallType.Single)
            GlobalDataSets.SetDataSet(DataSet);
        else if (_installType == DataSetInstallType.Key)
            GlobalDataSets.SetDataSet(Key!.ID, DataSet);
        else
            Log.Error("Not Supported");
    }

    /// <summary>Also registers the data set as the main's single data set of another type.</summary>
    public void BindField<TBinding>(IMainBehaviour main)
        where TBinding : class => MBDataSetRegistry<TBinding>.BindTo(main, DataSet);

    public void ConfigureEditorData(IMainBehaviour? main) => DataSet.ConfigureEditorData(main);

    private void InstallOn(IMainBehaviour main)
    {
        if (_installType == DataSetInstallType.Single)
            MBDataSetRegistry<TDataSet>.AddData(main, DataSet);
        else if (_installType == DataSetInstallType.Index)
            MBDataSetArrayRegistry<TDataSet>.AddOrCreate(main, DataSet);
        else
            MBDataSetDictionaryRegistry<TDataSet>.AddOrCreate(main, Key!.ID, DataSet);
    }
}
