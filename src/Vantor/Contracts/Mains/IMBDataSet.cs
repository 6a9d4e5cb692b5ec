namespace Vantor;

/// <summary>State of one main that several components share.</summary>
public interface IMBDataSet : ICastableInterface
{
    Transform? Transform { get; set; }

    void InitializeData(IMainBehaviour? main);

    void OnRemoveData(IMainBehaviour main);

    void ConfigureEditorData(IMainBehaviour? main);

    DataSetInstallType InstallType { get; set; }

    string? Key { get; set; }
}

/// <summary>How many data sets of one type a main has, and how they are told apart.</summary>
public enum DataSetInstallType
{
    Single,
    Key,
    Index,
}
