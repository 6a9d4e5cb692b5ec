/*
 * Keeps unused operations in a static queue, so Retrieve and Return need no instance in the scene.
 * The component only fills the queue on initialization and empties it on destruction.
 */
namespace Vantor;

/// <summary>Pools operations. Placing this component in a scene preallocates some.</summary>
public sealed class GeneralFloatOperationPool : NonPersistentSingleton<GeneralFloatOperationPool>
{
    private static readonly Queue<GeneralFloatOperation> UnusedOperations = [];

    [Serialized]
    private int _initialCount = 10;

    static GeneralFloatOperationPool() => Runtime.OnReset(UnusedOperations.Clear);

    /// <summary>Returns the oldest unused operation, or a new one.</summary>
    public static GeneralFloatOperation Retrieve() => UnusedOperations.TryDequeue(out var unused) ? unused : new();

    /// <summary>
    /// The operation keeps its old field values until GeneralFloatOperationEffect overwrites them
    /// on reuse.
    /// </summary>
    public static void Return(GeneralFloatOperation operation) => UnusedOperations.Enqueue(operation);

    /// <summary>
    /// Tops the queue up to the count: with 4 queued and a count of 10, it adds 6.
    /// </summary>
    public static void EnsurePoolExistence(int count)
    {
        while (UnusedOperations.Count < count)
            UnusedOperations.Enqueue(new());
    }

    public static void ClearAllUnusedOperations() => UnusedOperations.Clear();

    protected override void OnInitialize() => EnsurePoolExistence(_initialCount);

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        ClearAllUnusedOperations();
    }
}
