namespace Vantor;

/// <summary>One data set of any type in a <see cref="GenericManifest"/>.</summary>
public interface IManifestField
{
    void InstallField(IMainBehaviour main);
}

/// <summary>The main's single data set of its type.</summary>
public sealed class DirectDataSetField : IManifestField
{
    [Serialized]
    public MBDataSet DataSet;

    public void InstallField(IMainBehaviour main) => DataSet.InstallToMain(main);
}

public sealed class DictionaryDataSetField : IManifestField
{
    [Serialized]
    public GenericKey Key;

    [Serialized]
    public MBDataSet DataSet;

    public void InstallField(IMainBehaviour main) => DataSet.DictionaryInstallToMain(main, Key.ID);
}

public sealed class IndexDataSetField : IManifestField
{
    [Serialized]
    public MBDataSet DataSet;

    public void InstallField(IMainBehaviour main) => DataSet.ArrayInstallToMain(main);
}

/// <summary>A data set of a known type under a key.</summary>
public record struct DictionaryDataSetField<T>
    where T : MBDataSet
{
    [Serialized]
    public GenericKey Key;

    [Serialized]
    public T DataSet;

    public readonly void InstallField(IMainBehaviour main) =>
        MBDataSetDictionaryRegistry<T>.AddOrCreate(main, Key.ID, DataSet);
}
