/*
 * Walks Mono.Cecil metadata lazily to collect the types that a type's declaration, fields and
 * methods mention. Flatten reduces each find to plain outermost types, and nested types then go
 * through the same walk. The result can repeat a type or contain the examined type itself.
 */
using Mono.Cecil;

namespace Tests;

/// <summary>Lists the types that a type and its nested types refer to, in signatures and in method bodies.</summary>
internal static class TypeUses
{
    public static IEnumerable<TypeReference> Of(TypeDefinition type) =>
        type
            .Interfaces.Select(implemented => implemented.InterfaceType)
            .Append(type.BaseType)
            .Concat(type.GenericParameters.SelectMany(parameter => parameter.Constraints, (_, it) => it.ConstraintType))
            .Concat(type.Fields.Select(field => field.FieldType))
            .Concat(type.Methods.SelectMany(Of))
            .SelectMany(Flatten)
            .Concat(type.NestedTypes.SelectMany(Of));

    /// <summary>
    /// Body is null for methods without code, such as abstract ones, which then add only their
    /// signature.
    /// </summary>
    private static IEnumerable<TypeReference> Of(MethodDefinition method) =>
        method
            .Parameters.Select(parameter => parameter.ParameterType)
            .Append(method.ReturnType)
            .Concat(method.Body?.Instructions.SelectMany(instruction => OfOperand(instruction.Operand)) ?? []);

    /// <summary>
    /// Order matters: the first two cases are also MemberReferences and would lose the type itself
    /// or the generic arguments.
    /// </summary>
    private static IEnumerable<TypeReference> OfOperand(object? operand) =>
        operand switch
        {
            TypeReference type => [type],
            GenericInstanceMethod method => [method.DeclaringType, .. method.GenericArguments],
            MemberReference member => [member.DeclaringType],
            _ => [],
        };

    /// <summary>
    /// For example, List&lt;Dictionary&lt;string, Outer.Inner&gt;[]&gt; gives string, Outer,
    /// Dictionary and List.
    /// </summary>
    private static IEnumerable<TypeReference> Flatten(TypeReference? type) =>
        type switch
        {
            null or GenericParameter => [],
            GenericInstanceType generic => generic.GenericArguments.Append(generic.ElementType).SelectMany(Flatten),
            TypeSpecification wrapper => Flatten(wrapper.ElementType),
            { DeclaringType: { } outer } => Flatten(outer),
            _ => [type],
        };
}
