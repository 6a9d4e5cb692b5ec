namespace Vantor;

/// <summary>Follows chains of pointers.</summary>
public static class VPointerUtil
{
    /// <summary>A pointer with a null target is not followed.</summary>
    public static T? GetFinalPointed<T>(IReferencePointer<T> reference)
        where T : class =>
        Chain
            .Last(
                reference,
                static current =>
                    NextTo<IReferencePointer<T>>(current.Pointed) is { Pointed: not null } next ? next : null
            )
            .Pointed;

    /// <summary>Returns null if the chain ends in a pointer with a null target.</summary>
    public static T? GetFinalPointedInterface<T>(IReferencePointer<T> reference)
        where T : class =>
        Chain.Last(reference, static current => NextTo<IReferencePointer<T>>(current.Pointed)).Pointed;

    public static IMainBehaviour? GetFinalColliderOwner(IColliderOwnerPointer reference) =>
        Chain.Last(reference, static current => NextTo<IColliderOwnerPointer>(current.Owner)).Owner;

    /// <summary>The next pointer in the chain, on the target's object.</summary>
    internal static TPointer? NextTo<TPointer>(object? pointed)
        where TPointer : class => Alive(pointed) ? ((Component)pointed).GetComponent<TPointer>() : null;
}
