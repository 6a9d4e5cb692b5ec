namespace Vantor;

/// <summary>
/// Base class of data sets, which are authored in a manifest and installed when their main prepares its data.
/// </summary>
public abstract class MBDataSet : IMBDataSet
{
    private IMainBehaviour? _main;
    private bool _isInitialized;
    private bool _isInitializing;
    private DataSetInstallType _installType;
    private string? _key;

    [Serialized]
    private Transform? _transform;

    /// <summary>The first main this data set was added to; null for a global data set.</summary>
    public IMainBehaviour Main => _main!;

    public virtual DataSetInstallType InstallType
    {
        get => _installType;
        set => _installType = value;
    }

    public virtual string? Key
    {
        get => _key;
        set => _key = value;
    }

    public virtual Transform? Transform
    {
        get => _transform;
        set => _transform = value;
    }

    /// <summary>Only the first call has an effect.</summary>
    public virtual void InitializeData(IMainBehaviour? main)
    {
        if (_isInitialized || _isInitializing)
            return;
        _isInitializing = true;
        _main = main;
        OnInitializeData(main!);
        _isInitialized = true;
        _isInitializing = false;
    }

    void IMBDataSet.OnRemoveData(IMainBehaviour main) => OnRemoveData(main);

    public virtual void ConfigureEditorData(IMainBehaviour? main) => OnConfigureEditorData(main);

    public bool ContainsMainTag(string t) => Main.ContainsTag(t);

    public void ModifyMainTag(string t, bool value) => Main.ModifyFlagTag(t, value);

    public virtual void InstallToMain(IMainBehaviour main) => RefuseInstall();

    public virtual void DictionaryInstallToMain(IMainBehaviour main, string key) => RefuseInstall();

    public virtual void ArrayInstallToMain(IMainBehaviour main) => RefuseInstall();

    protected virtual void OnConfigureEditorData(IMainBehaviour? main) { }

    /// <summary>Override to subscribe to the main and to build runtime data from the authored fields.</summary>
    protected virtual void OnInitializeData(IMainBehaviour main) { }

    protected virtual void OnRemoveData(IMainBehaviour main) { }

    /// <summary>
    /// Stores the value and, if it changed, invokes the handler with the main, the old value and the new value.
    /// </summary>
    protected void Change<T>(ref T field, T value, Action<IMainBehaviour, T, T>? changed)
    {
        var old = field;
        field = value;
        if (!EqualityComparer<T>.Default.Equals(old, value))
            changed?.Invoke(Main, old, value);
    }

    private void RefuseInstall() =>
        Log.Error(
            GetType().Name
                + " not supported to be installed this way, make sure you are inheriting from MBDataSet<TDataSet> and not MBDataSet"
        );
}
