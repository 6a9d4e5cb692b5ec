/*
 * Looks up the variable class for a value type, or derives and caches it, then creates an instance
 * by reflection.
 */
namespace Vantor;

/// <summary>Creates the variable class that a blackboard uses for a value type.</summary>
internal static class BlackboardVariableKinds
{
    /// <summary>
    /// A copy, so entries cached here do not change the factory's table.
    /// </summary>
    private static readonly Dictionary<Type, Type> Kinds = new(PreconfiguredVariableFactory.KindsOfPlainValues)
    {
        [typeof(IList<SceneObject>)] = typeof(SceneObjectListVariable),
    };

    public static CustomVariable Create(Type valueType)
    {
        if (!Kinds.TryGetValue(valueType, out var kind))
            Kinds[valueType] = kind = GenericKind(valueType).MakeGenericType(valueType);
        var variable = (CustomVariable)Activator.CreateInstance(kind)!;
        // Gives each list variable an empty list of its own.
        if (variable is SceneObjectListVariable list)
            list.BoxedValue = new List<SceneObject>();
        return variable;
    }

    /// <summary>
    /// The engine type test comes first, since a class derived from EngineObject would otherwise
    /// get ClassVariable&lt;&gt;.
    /// </summary>
    private static Type GenericKind(Type valueType) =>
        typeof(EngineObject).IsAssignableFrom(valueType) ? typeof(EngineObjectVariable<>)
        : valueType.IsValueType ? typeof(CustomVariable<>)
        : typeof(ClassVariable<>);
}
