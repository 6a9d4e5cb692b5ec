/*
 * Declares attributes that carry settings for fields and classes and do no work themselves. Those
 * derived from CombinablePropertyAttribute can also be bound to a field and the edited objects
 * through Init. The interfaces that some of them implement tell drawers, constrainers and
 * disablers apart.
 */
namespace Vantor;

public sealed class EnumFlags : Attribute;

public sealed class EnumLabel : CombinablePropertyAttribute, IFullPropertyDrawer;

public sealed class BoolLabel : CombinablePropertyAttribute, IFullPropertyDrawer;

public sealed class NumericLabel : CombinablePropertyAttribute, IFullPropertyDrawer;

public sealed class NodeEnumAttribute : Attribute;

public sealed class DisableAttribute : CombinablePropertyAttribute, IPropertyDisabler;

public sealed class EditTimeOnly : CombinablePropertyAttribute, IPropertyDisabler;

public sealed class RunTimeOnlyAttribute : CombinablePropertyAttribute, IPropertyDisabler;

/// <summary>
/// Values combine as bits: Object | Children is 3.
/// </summary>
[Flags]
public enum AutoFindLocations
{
    Object = 1,
    Children = 2,
    Parents = 4,
    Scene = 8,
    /// <summary>
    /// Sets the low 16 bits, more than the four named ones, which add up to 15. Test for a location
    /// with a mask, since the four combined do not equal All.
    /// </summary>
    All = 65535,
}

public sealed class AutoFindAttribute(AutoFindLocations searchLocations) : Attribute
{
    public readonly AutoFindLocations searchLocations = searchLocations;
}

public sealed class OnEditorChangeAttribute(string methodName) : CombinablePropertyAttribute
{
    /// <summary>
    /// Held as a string, so the compiler does not notice a renamed method unless the caller passes
    /// nameof.
    /// </summary>
    public readonly string methodName = methodName;
}

public class CurveBoundsAttribute(Rect bounds) : CombinablePropertyAttribute, IFullPropertyDrawer
{
    public readonly Rect bounds = bounds;

    /// <summary>
    /// Places the bounds at the origin, so UnitCurveAttribute gets Rect(0, 0, 1, 1).
    /// </summary>
    public CurveBoundsAttribute(float width, float height)
        : this(new Rect(0, 0, width, height)) { }
}

public sealed class UnitCurveAttribute() : CurveBoundsAttribute(1, 1);

public sealed class UnitsAttribute(string unitsName) : CombinablePropertyAttribute, IAfterFieldAdditiveDrawer
{
    public readonly string unitsName = unitsName;
}

public sealed class InspectorNameAttribute(string name) : CombinablePropertyAttribute, IFullPropertyDrawer
{
    public readonly string name = name;
}

public sealed class InterfaceFieldAttribute(string name, Type type) : CombinablePropertyAttribute, IFullPropertyDrawer
{
    public readonly string name = name;
    public readonly Type type = type;
}

public sealed class ImplementsTypeNameDropdownAttribute(Type type) : CombinablePropertyAttribute, IFullPropertyDrawer
{
    public Type BaseType { get; } = type;

    /// <summary>
    /// Starts empty; this class does not search for types itself.
    /// </summary>
    public List<Type> ImplementingTypes { get; } = [];

    /// <summary>
    /// Null until assigned, which tells unset options from an empty array.
    /// </summary>
    public string[]? TypeOptions { get; set; }
}

public sealed class MinMax(float min, float max) : CombinablePropertyAttribute, IFullPropertyDrawer
{
    public const float PERCENT_NUM = 0.2f;
    public const float SPACING = 3;

    public readonly float min = min;
    public readonly float max = max;
    /// <summary>
    /// Tells readers to treat the bounds as whole numbers, although they are stored as floats.
    /// </summary>
    public readonly bool isInt;

    /// <summary>
    /// Chosen only when both arguments are ints: MinMax(0, 10) sets isInt, MinMax(0, 0.5f) does
    /// not. The cast selects the float constructor; without it this one would call itself. Ints
    /// beyond 16,777,216 may be rounded.
    /// </summary>
    public MinMax(int min, int max)
        : this((float)min, max) => isInt = true;
}

public sealed class MaxValue(float maxValue) : CombinablePropertyAttribute, IPropertyConstrainer
{
    public readonly float maxValue = maxValue;
}

public sealed class MinValue(float minValue) : CombinablePropertyAttribute, IPropertyConstrainer
{
    public readonly float minValue = minValue;
}

public sealed class Incrementable : CombinablePropertyAttribute, IAfterFieldAdditiveDrawer
{
    public const float BUTTON_WIDTH = 20;
}

/// <summary>A hint for editor tools; the engine does not order components by it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptOrder(int order) : Attribute
{
    public readonly int order = order;
}

public sealed class VariableNameAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Adds a title above a serialized object.</summary>
public sealed class TopTitleAttribute : Attribute
{
    /// <summary>
    /// These fields are writable so that they can be set as named arguments, as in
    /// [TopTitle(BoldName = true)]. Of the bools, only this one starts true.
    /// </summary>
    public bool IsNameCentered = true;
    public bool LastIsReturn;
    public bool BoldName;
    public bool ShowGenericName;
    public bool SetTransform;
    public bool SetName;
    public bool SetParentObject;
    public bool HasFoldout;
    public string? PerGenericArgString;
    public string? NamePrefix;
    public string? NameSuffix;
    public string FoldoutPropertyName = "IsVisible";
}

/// <summary>Offers a data asset class in an editor's creation menu.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CreatableAsset(string assetPath = "", string name = "") : Attribute
{
    /// <summary>
    /// Starts from the constructor argument, but a named argument is assigned later and wins:
    /// CreatableAsset("A", menuName = "B") makes AssetPath "B". The same holds for fileName and
    /// Name.
    /// </summary>
    public string menuName { get; set; } = assetPath;

    public string fileName { get; set; } = name;

    public string AssetPath => menuName;

    public string Name => fileName;
}
