using System.Collections;

namespace Vantor;

/// <summary>A game entity: a character, an ability at work, a level object, the application itself.</summary>
public interface IMainBehaviour : ITagContainer, IConfiguredUpdateObject
{
    /// <summary>The data sets that were installed; written by the registries only.</summary>
    List<DataSetInfo> DataSetInfos { get; }

    string MainID { get; }

    string ArchetypeID { get; }

    SceneObject? DataSetManifestGO { get; }

    bool IsBeingDestroyed { get; }

    IConfiguredUpdateBehaviour? ConfiguredUpdateHandler { get; set; }

    bool OwnsBlackboard { get; }

    bool CanDebug { get; }

    Vector3 MoveDirection { get; set; }

    Vector3 FacingDirection { get; set; }

    IScriptableObjectPool? SOPool { get; }

    ISceneObjectPoolKeeper? GOPool { get; }

    bool IsInitialized { get; }

    bool IsDataPrepared { get; }

    bool IsRunning { get; }

    Transform MovementTransform { get; set; }

    /// <summary>The moment for late installers to add their data sets.</summary>
    event Action<IMainBehaviour> onAllowAdditionalDataOnInitialize;

    event Action<IMainBehaviour> onMainDataReady;

    event Action<IMainBehaviour> onMainBegin;

    event Action<IMainBehaviour> onMainStop;

    event Action<IMainBehaviour, string> onTagAdded;

    event Action<IMainBehaviour, string> onTagsChanged;

    event Action<IMainBehaviour, string> onTagRemoved;

    event Action<IMainBehaviour> onDestroyMain;

    /// <summary>Whoever holds data for the main drops it now.</summary>
    event Action<IMainBehaviour> requestRemoveData;

    event Action<IMainBehaviour> requestRemoveEvents;

    /// <summary>The global group of that id, made on first use.</summary>
    UniqueMainListDataSet GetOrCreateMainGroupList(string key);

    Routine StartRoutine(IEnumerator steps);

    void StopRoutine(Routine? routine);

    /// <summary>Asks an initialized main to refresh what it derived from its data.</summary>
    void UpdateDataRecursively();

    /// <summary>Makes the data of a main that is part of a template readable.</summary>
    void PreparePrefabData();

    void InitializeIfNot();

    void BeginIfNot();

    void StopIfNot();

    /// <summary>The main's data set of that type; throws when it has none.</summary>
    T GetDataSet<T>()
        where T : class;

    T? TryGetDataSet<T>()
        where T : class;

    T GetDataSet<T>(int dataIndex)
        where T : class;

    T GetDataSet<T>(string dataID)
        where T : class;

    T? TryGetDataSet<T>(string dataID)
        where T : class;

    void ExecuteDataSetAction<T>(Action<T>? action)
        where T : class;

    void ExecuteDataSetAction<T>(int index, Action<T>? action)
        where T : class;

    void ExecuteDataSetAction<T>(string dataID, Action<T>? action)
        where T : class;

    /// <summary>False until the main is initialized.</summary>
    bool ContainsTag(string tag);

    void AddTag(string tag);

    void RemoveTag(string tag);

    /// <summary>Makes the tag's presence equal to the flag.</summary>
    void ModifyFlagTag(string t, bool flagValue);
}
