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

    /// <summary>
    /// Lets the data sets resolve references in the parent main's hierarchy. Runs once per template, not per instance.
    /// </summary>
    public void ConfigureEditorData() => OnConfigureEditorData(GetComponentInParent<IMainBehaviour>(true));

    void IAuthoringStep.Author() => ConfigureEditorData();

    protected virtual void OnConfigureEditorData(IMainBehaviour? main) { }

    /// <summary>Installs globally if the main is null.</summary>
    protected abstract void OnInstallManifestData(IMainBehaviour main);

    protected static void InstallData<T>(IMainBehaviour main, T data)
        where T : class => MBDataSetRegistry<T>.AddData(main, data);

    /// <summary>Also registers an installed data set under a second type, usually an interface.</summary>
    protected static void BindData<TInstance, T>(IMainBehaviour main, TInstance instance)
        where TInstance : class
        where T : class => MBDataSetRegistry<T>.BindTo(main, instance);

    protected static void InstallArrayDataElement<T>(IMainBehaviour main, T element)
        where T : class => MBDataSetArrayRegistry<T>.AddOrCreate(main, element);

    protected static void InstallDictionaryDataElement<T>(IMainBehaviour main, string key, T element)
        where T : class => MBDataSetDictionaryRegistry<T>.AddOrCreate(main, key, element);
}
