namespace Vantor;

/// <summary>Follows chains of pointers.</summary>
public static class VPointerUtil
{
    /// <summary>A chain that leads back into itself ends here.</summary>
    private const int LongestChain = 32;

    /// <summary>A pointer that points nowhere yet doesn't count as a link.</summary>
    public static T? GetFinalPointed<T>(IReferencePointer<T> reference)
        where T : class =>
        GetLast(
            reference,
            static current => NextTo<IReferencePointer<T>>(current.Pointed) is { Pointed: not null } next ? next : null
        ).Pointed;

    /// <summary>A link that points nowhere ends the chain with nothing.</summary>
    public static T? GetFinalPointedInterface<T>(IReferencePointer<T> reference)
        where T : class => GetLast(reference, static current => NextTo<IReferencePointer<T>>(current.Pointed)).Pointed;

    public static IMainBehaviour? GetFinalColliderOwner(IColliderOwnerPointer reference) =>
        GetLast(reference, static current => NextTo<IColliderOwnerPointer>(current.Owner)).Owner;

    internal static TPointer GetLast<TPointer>(TPointer pointer, Func<TPointer, TPointer?> next)
        where TPointer : class
    {
        for (var links = 0; links < LongestChain; links++)
        {
            if (next(pointer) is not { } following || following == pointer)
                break;
            pointer = following;
        }
        return pointer;
    }

    /// <summary>The pointer on the object of what was pointed to.</summary>
    internal static TPointer? NextTo<TPointer>(object? pointed)
        where TPointer : class => Alive(pointed) ? ((Component)pointed).GetComponent<TPointer>() : null;
}
