namespace Vantor;

/// <summary>First-in, first-out pool of clones of one template.</summary>
public abstract class ObjectPool<T>
    where T : EngineObject
{
    /// <summary>Weight of an inactive object relative to an active one in usage samples.</summary>
    private const float InactiveWeight = 1.5f;

    private readonly UsageCalculator _usageCalculator = new();

    public float AverageInactiveCountPerRetrieve => _usageCalculator.AverageUsageCount;

    public bool HasAvailableObject => Objects.InactiveCount > 0;

    protected PoolRegistry<T> Objects { get; } = new();

    protected virtual bool CanClone => true;

    /// <summary>Adopts existing objects, skipping those already in the pool or pending destruction.</summary>
    public void RegisterInstantiatedObjects(List<T> alreadyInstantiatedObjects)
    {
        foreach (var item in alreadyInstantiatedObjects)
            if (IsUsable(item) && !Objects.Contains(item))
                Adopt(item);
    }

    /// <summary>Returns an object, or null if the pool is exhausted and may not clone.</summary>
    public virtual T? Retrieve()
    {
        if (NextInactive() is not { } item)
            return null;
        Objects.Take(item);
        OnRetrieved(item);
        SampleUsage();
        return item;
    }

    public void Return(T item)
    {
        if (!Objects.Return(item))
            return;
        OnReturned(item);
        SampleUsage();
    }

    /// <summary>Returns an object that is being destroyed. Does nothing if it is not in use.</summary>
    public void ReturnForDestroy(T item)
    {
        if (!Objects.TryReturn(item))
            return;
        OnReturnedForDestroy(item);
        SampleUsage();
    }

    public void DeleteInactive(int deletedCount)
    {
        while (deletedCount > 0 && Objects.FirstInactive is { } inactive)
        {
            Objects.Remove(inactive);
            if (!Alive(inactive))
                continue;
            OnDelete(inactive);
            Destroy(inactive);
            deletedCount--;
        }
    }

    public void DeleteAllInactive() => DeleteInactive(int.MaxValue);

    public void EvaluateUsage() => _usageCalculator.EvaluateUsage(Objects.ActiveCount - Objects.InactiveCount);

    /// <summary>Destroys all objects, including those in use, and empties the pool.</summary>
    public void Remove()
    {
        T[] all = [.. Objects.ActiveObjects, .. Objects.InActiveObjects];
        Objects.Clear();
        foreach (var item in all)
            Destroy(item);
    }

    /// <summary>Resets the pool to the given objects plus <paramref name="initialCloneCount"/> new clones.</summary>
    protected void Start(List<T>? alreadyInstantiatedObjects, int initialCloneCount)
    {
        Objects.Clear();
        RegisterInstantiatedObjects(alreadyInstantiatedObjects ?? []);
        for (var i = 0; i < initialCloneCount; i++)
            Clone();
        _usageCalculator.SetInitial();
    }

    protected abstract T MakeCopy();

    protected virtual void Adopt(T item) => Objects.Add(item, active: false);

    /// <summary>Whether an inactive object can be handed out already.</summary>
    protected virtual bool IsReady(T item) => true;

    protected virtual void OnRetrieved(T item) { }

    protected virtual void OnReturned(T item) { }

    protected virtual void OnReturnedForDestroy(T item) { }

    protected virtual void OnDelete(T item) { }

    private static bool IsUsable(T? item) => Alive(item) && !item.IsDestroyPending;

    private T? NextInactive()
    {
        while (Objects.FirstInactive is { } inactive)
        {
            if (!IsUsable(inactive))
                Objects.Remove(inactive);
            else if (IsReady(inactive))
                return inactive;
            else
                break;
        }
        return CanClone ? Clone() : null;
    }

    private T Clone()
    {
        var copy = MakeCopy();
        copy.Name = copy.Name.Replace("(Clone)", $" [Pooled_{Objects.Count}]");
        Objects.Add(copy, active: false);
        return copy;
    }

    private void SampleUsage() =>
        _usageCalculator.EvaluateUsage(Objects.ActiveCount - InactiveWeight * Objects.InactiveCount);
}
