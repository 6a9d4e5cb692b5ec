namespace Vantor;

/// <summary>Keeps copies of one template, hands them out, the longest spare first, and takes them back.</summary>
public abstract class ObjectPool<T>
    where T : EngineObject
{
    /// <summary>How much a spare object weighs against one in use when a hand-out or return is measured.</summary>
    private const float SpareWeight = 1.5f;

    private readonly UsageCalculator _usageCalculator = new();

    public float AverageInactiveCountPerRetrieve => _usageCalculator.AverageUsageCount;

    public bool HasAvailableObject => Objects.InactiveCount > 0;

    protected PoolRegistry<T> Objects { get; } = new();

    protected virtual bool CanClone => true;

    /// <summary>Adopts objects made elsewhere, except those that it has or that are about to vanish.</summary>
    public void RegisterInstantiatedObjects(List<T> alreadyInstantiatedObjects)
    {
        foreach (var item in alreadyInstantiatedObjects)
            if (IsUsable(item) && !Objects.Contains(item))
                Adopt(item);
    }

    /// <summary>Hands out an object; none only from a pool that has run dry and must not copy.</summary>
    public virtual T? Retrieve()
    {
        if (NextSpare() is not { } item)
            return null;
        Objects.Take(item);
        OnRetrieved(item);
        Measure();
        return item;
    }

    public void Return(T item)
    {
        if (!Objects.Return(item))
            return;
        OnReturned(item);
        Measure();
    }

    /// <summary>Takes back an object that is being destroyed; does nothing when it isn't in use.</summary>
    public void ReturnForDestroy(T item)
    {
        if (!Objects.TryReturn(item))
            return;
        OnReturnedForDestroy(item);
        Measure();
    }

    public void DeleteInactive(int deletedCount)
    {
        while (deletedCount > 0 && Objects.FirstInactive is { } spare)
        {
            Objects.Remove(spare);
            if (!Alive(spare))
                continue;
            OnDelete(spare);
            Destroy(spare);
            deletedCount--;
        }
    }

    public void DeleteAllInactive() => DeleteInactive(int.MaxValue);

    public void EvaluateUsage() => _usageCalculator.EvaluateUsage(Objects.ActiveCount - Objects.InactiveCount);

    /// <summary>Destroys all objects, those in use too, and forgets them.</summary>
    public void Remove()
    {
        T[] all = [.. Objects.ActiveObjects, .. Objects.InActiveObjects];
        Objects.Clear();
        foreach (var item in all)
            Destroy(item);
    }

    /// <summary>Forgets all objects and starts with what is given and that many copies.</summary>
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

    protected virtual void OnRetrieved(T item) { }

    protected virtual void OnReturned(T item) { }

    protected virtual void OnReturnedForDestroy(T item) { }

    protected virtual void OnDelete(T item) { }

    private static bool IsUsable(T? item) => Alive(item) && !item.IsDestroyPending;

    private T? NextSpare()
    {
        while (Objects.FirstInactive is { } spare)
        {
            if (IsUsable(spare))
                return spare;
            Objects.Remove(spare);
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

    private void Measure() => _usageCalculator.EvaluateUsage(Objects.ActiveCount - SpareWeight * Objects.InactiveCount);
}
