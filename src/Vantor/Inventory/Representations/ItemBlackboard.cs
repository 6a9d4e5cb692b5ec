/*
 * Builds an item's variables from serialized dictionaries, one for each value type.
 * CreateBlackboard merges them into a single table, in which each key creates the variable that
 * wraps its value. A new value type needs both a dictionary and an Add call.
 */
namespace Vantor;

/// <summary>The price, icon, templates and other values of one item. Analytics expects the asset to be named "Type_Name".</summary>
public sealed class ItemBlackboard : InheritedScriptableVariableBlackboard
{
    [Serialized]
    private Dictionary<stringCVK, string> _texts = [];

    [Serialized, NotNegative]
    private Dictionary<floatCVK, float> _floats = [];

    [Serialized, NotNegative]
    private Dictionary<intCVK, int> _integers = [];

    [Serialized]
    private Dictionary<SpriteCVK, Sprite> _sprites = [];

    [Serialized]
    private Dictionary<SceneObjectCVK, SceneObject> _templates = [];

    [Serialized]
    private Dictionary<ListintCVK, List<int>> _integerLists = [];

    [Serialized]
    private Dictionary<ListSpriteCVK, List<Sprite>> _spriteLists = [];

    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard()
    {
        // Declared before the Add calls because the local function captures it and fills it.
        Dictionary<IVariableKeyProvider, IVariable> variables = [];
        Add(_texts);
        Add(_floats);
        Add(_integers);
        Add(_sprites);
        Add(_templates);
        Add(_integerLists);
        Add(_spriteLists);
        return variables;

        // The constraint ties each key type to its value type, so a mismatched dictionary doesn't
        // compile.
        void Add<TKey, T>(Dictionary<TKey, T> values)
            where TKey : CustomVariableKey<T>
        {
            foreach (var (key, value) in values)
                variables[key] = key.CreateVariable(value);
        }
    }
}
