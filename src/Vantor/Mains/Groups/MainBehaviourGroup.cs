namespace Vantor;

/// <summary>A group of mains that are initialized, begun and stopped together.</summary>
public sealed class MainBehaviourGroup : MainGroup<IMainBehaviour, MainBehaviour>
{
    public event Action<IMainBehaviour> onMainAdded
    {
        add => Added.Add(value);
        remove => Added.Remove(value);
    }

    public event Action<IMainBehaviour> onMainRemoved
    {
        add => Removed.Add(value);
        remove => Removed.Remove(value);
    }

    public event Action onMainCountChanged
    {
        add => CountChanged.Add(value);
        remove => CountChanged.Remove(value);
    }

    public IReadOnlyList<IMainBehaviour> Mains => Members;

    public bool ContainsMain(IMainBehaviour main) => Contains(main);

    public void AddMain(IMainBehaviour main) => Add(main);

    public void RemoveMain(IMainBehaviour main) => Remove(main);

    public void InitializeMains() => InitializeAll();

    public void BeginMains() => BeginAll();

    public void StopMains() => StopAll();
}
