namespace Vantor;

/// <summary>Follows chains of pointers.</summary>
public static class VPointerUtil
{
    /// <summary>A pointer that points nowhere yet doesn't count as a link.</summary>
    public static T? GetFinalPointed<T>(IReferencePointer<T> reference)
        where T : class =>
        Chain
            .Last(
                reference,
                static current =>
                    NextTo<IReferencePointer<T>>(current.Pointed) is { Pointed: not null } next ? next : null
            )
            .Pointed;

    /// <summary>A link that points nowhere ends the chain with nothing.</summary>
    public static T? GetFinalPointedInterface<T>(IReferencePointer<T> reference)
        where T : class =>
        Chain.Last(reference, static current => NextTo<IReferencePointer<T>>(current.Pointed)).Pointed;

    public static IMainBehaviour? GetFinalColliderOwner(IColliderOwnerPointer reference) =>
        Chain.Last(reference, static current => NextTo<IColliderOwnerPointer>(current.Owner)).Owner;

    /// <summary>The pointer on the object of what was pointed to.</summary>
    internal static TPointer? NextTo<TPointer>(object? pointed)
        where TPointer : class => Alive(pointed) ? ((Component)pointed).GetComponent<TPointer>() : null;
}
