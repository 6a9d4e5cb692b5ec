namespace Vantor;

/// <summary>Points to a component whose object may carry another pointer, forming a chain.</summary>
public interface IReferencePointer<T> : IComponentInterface
    where T : class
{
    T? Pointed { get; }

    /// <summary>Returns the target of the last pointer in the chain.</summary>
    T? GetFinal();
}
