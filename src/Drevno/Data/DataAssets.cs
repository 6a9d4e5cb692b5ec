/*
 * Gives each kind of shared value its own asset type by closing ScriptableObjectData over it. The
 * behavior is all inherited: loading sets Data from SerializedData, and SetData writes both before
 * it calls OnValueChanged. Assigning Data directly changes only the run-time value and notifies
 * nobody.
 */
using Vantor;

namespace Drevno;

public sealed class BoolData : ScriptableObjectData<bool>;

public sealed class IntData : ScriptableObjectData<int>;

public sealed class FloatData : ScriptableObjectData<float>;

public sealed class StringData : ScriptableObjectData<string>;

public sealed class ObjectData : ScriptableObjectData<EngineObject>;

public sealed class SceneObjectData : ScriptableObjectData<SceneObject>;

/// <summary>
/// For a list or dictionary, loading copies just the reference, so Data and SerializedData are one
/// object. Adding an item in place changes both and raises no event; call SetData to notify
/// listeners.
/// </summary>
public sealed class IntListData : ScriptableObjectData<List<int>>;

public sealed class SceneObjectListData : ScriptableObjectData<List<SceneObject>>;

public sealed class ItemKeyProviderListData : ScriptableObjectData<List<ItemKeyProvider>>;

public sealed class RewardListData : ScriptableObjectData<List<RewardData>>;

public sealed class CoinByLevelRangeListData : ScriptableObjectData<List<CoinByLevelRange>>;

public sealed class BasicColorDictionaryData : ScriptableObjectData<BasicColorDictionary>;

public sealed class BasicColorSceneObjectDictionaryData : ScriptableObjectData<BasicColorSceneObjectDictionary>;

public sealed class BasicColorMaterialDictionaryData : ScriptableObjectData<BasicColorMaterialDictionary>;

public sealed class IntIntDictionaryData : ScriptableObjectData<IntIntDictionary>;

public sealed class IntLevelIconDictionaryData : ScriptableObjectData<IntLevelIconDictionary>;

public sealed class IntSpriteDictionaryData : ScriptableObjectData<IntSpriteDictionary>;

public sealed class IntStringDictionaryData : ScriptableObjectData<IntStringDictionary>;

public sealed class ItemKeyProviderStringDictionaryData : ScriptableObjectData<ItemKeyProviderStringDictionary>;

public sealed class StringStringDictionaryData : ScriptableObjectData<StringStringDictionary>;

/// <summary>
/// Still generic and not sealed, unlike its neighbors, so a concrete value type must be supplied by
/// a subclass or at the point of use.
/// </summary>
public class SortableIntDictionaryData<T> : ScriptableObjectData<SortableIntDictionary<T>>;

public sealed class LeaderboardData : ScriptableObjectData<FakeLeaderboard>;

public sealed class MissionGroupListData : ScriptableObjectData<List<MissionGroupData>>;
