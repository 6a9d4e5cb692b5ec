namespace Vantor;

/// <summary>Per-main data shared by several components.</summary>
public interface IMBDataSet : ICastableInterface
{
    Transform? Transform { get; set; }

    void InitializeData(IMainBehaviour? main);

    void OnRemoveData(IMainBehaviour main);

    void ConfigureEditorData(IMainBehaviour? main);

    DataSetInstallType InstallType { get; set; }

    string? Key { get; set; }
}

/// <summary>How a main's data sets of one type are addressed: as a single instance, by key or by index.</summary>
public enum DataSetInstallType
{
    Single,
    Key,
    Index,
}
