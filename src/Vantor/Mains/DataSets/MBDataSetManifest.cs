namespace Vantor;

/// <summary>Holds data sets in its authored fields and installs them on a main.</summary>
public abstract class MBDataSetManifest : Component, IAuthoringStep
{
    public bool IsInstalled { get; private set; }

    public void InstallManifestData(IMainBehaviour? main)
    {
        OnInstallManifestData(main!);
        IsInstalled = true;
    }

    /// <summary>Lets the data sets find what they need in the tree of the main above, once for a template and all its copies.</summary>
    public void ConfigureEditorData() => OnConfigureEditorData(GetComponentInParent<IMainBehaviour>(true));

    void IAuthoringStep.Author() => ConfigureEditorData();

    protected virtual void OnConfigureEditorData(IMainBehaviour? main) { }

    /// <summary>Without a main the data sets are installed for everybody.</summary>
    protected abstract void OnInstallManifestData(IMainBehaviour main);

    protected static void InstallData<T>(IMainBehaviour main, T data)
        where T : class => MBDataSetRegistry<T>.AddData(main, data);

    /// <summary>Makes an installed data set known under a second type, usually an interface.</summary>
    protected static void BindData<TInstance, T>(IMainBehaviour main, TInstance instance)
        where TInstance : class
        where T : class => MBDataSetRegistry<T>.BindTo(main, instance);

    protected static void InstallArrayDataElement<T>(IMainBehaviour main, T element)
        where T : class => MBDataSetArrayRegistry<T>.AddOrCreate(main, element);

    protected static void InstallDictionaryDataElement<T>(IMainBehaviour main, string key, T element)
        where T : class => MBDataSetDictionaryRegistry<T>.AddOrCreate(main, key, element);
}
