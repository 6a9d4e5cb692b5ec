using System.Collections;

namespace Vantor;

/// <summary>A game entity: a character, a running ability, a level object or the application itself.</summary>
public interface IMainBehaviour : ITagContainer, IConfiguredUpdateObject
{
    /// <summary>The installed data sets. Only the registries modify this list.</summary>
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

    /// <summary>Raised during data preparation so that late installers can add their data sets.</summary>
    event Action<IMainBehaviour> onAllowAdditionalDataOnInitialize;

    event Action<IMainBehaviour> onMainDataReady;

    event Action<IMainBehaviour> onMainBegin;

    event Action<IMainBehaviour> onMainStop;

    event Action<IMainBehaviour, string> onTagAdded;

    event Action<IMainBehaviour, string> onTagsChanged;

    event Action<IMainBehaviour, string> onTagRemoved;

    event Action<IMainBehaviour> onDestroyMain;

    /// <summary>Raised when subscribers must release the data they hold for this main.</summary>
    event Action<IMainBehaviour> requestRemoveData;

    event Action<IMainBehaviour> requestRemoveEvents;

    /// <summary>Returns the global group with this ID, creating it on first use.</summary>
    UniqueMainListDataSet GetOrCreateMainGroupList(string key);

    Routine StartRoutine(IEnumerator steps);

    void StopRoutine(Routine? routine);

    /// <summary>Makes an initialized main refresh everything it has derived from its data.</summary>
    void UpdateDataRecursively();

    /// <summary>Prepares the data of a main on a template so that it can be read without instantiating it.</summary>
    void PreparePrefabData();

    void InitializeIfNot();

    void BeginIfNot();

    void StopIfNot();

    /// <summary>Returns the main's data set of this type; throws if there is none.</summary>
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

    /// <summary>Always false until the main is initialized.</summary>
    bool ContainsTag(string tag);

    void AddTag(string tag);

    void RemoveTag(string tag);

    /// <summary>Adds the tag if the flag is true, otherwise removes it.</summary>
    void ModifyFlagTag(string t, bool flagValue);
}
