namespace Vantor;

/// <summary>Points to something whose own object may carry the next pointer of the kind.</summary>
public interface IReferencePointer<T> : IComponentInterface
    where T : class
{
    T? Pointed { get; }

    /// <summary>What the last pointer of the chain points to.</summary>
    T? GetFinal();
}
