/*
 * Names a closed dictionary type for each pair of key and value, mostly so that the data assets
 * can hold them. The types add no members, so lookups, duplicate checks and missing keys behave as
 * in Dictionary, with the default equality of the key type.
 */
using Vantor;

namespace Drevno;

/// <summary>Content writes it as a map or as a list of key and value pairs; of two equal keys the later one wins.</summary>
public class EngineSerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue>
    where TKey : notnull;

/// <summary>
/// Does no sorting itself: the enumeration order is Dictionary's, which is unspecified, so sort the
/// keys wherever order matters.
/// </summary>
public class SortableIntDictionary<T> : EngineSerializedDictionary<int, T>;

public sealed class BasicColorDictionary : EngineSerializedDictionary<BasicColor, Color>;

public sealed class BasicColorSceneObjectDictionary : EngineSerializedDictionary<BasicColor, SceneObject>;

public sealed class BasicColorMaterialDictionary : EngineSerializedDictionary<BasicColor, Material>;

public sealed class IntIntDictionary : EngineSerializedDictionary<int, int>;

public sealed class IntLevelIconDictionary : EngineSerializedDictionary<int, LevelIcon>;

public sealed class IntSpriteDictionary : EngineSerializedDictionary<int, Sprite>;

public sealed class IntStringDictionary : EngineSerializedDictionary<int, string>;

public sealed class ItemKeyProviderStringDictionary : EngineSerializedDictionary<ItemKeyProvider, string>;

public sealed class StringStringDictionary : EngineSerializedDictionary<string, string>;

public sealed class SceneobjectFloatDictionary : EngineSerializedDictionary<SceneObject, float>;

public sealed class IntMissionDictionary : EngineSerializedDictionary<int, MissionData>;
