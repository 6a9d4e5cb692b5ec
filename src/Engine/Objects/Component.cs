using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A unit of behavior or data on a <see cref="SceneObject"/>.</summary>
/// <remarks>Implement <see cref="IFrameTick"/>, <see cref="IStepTick"/> or <see cref="IAfterFrameTick"/> to receive
/// ticks.</remarks>
public abstract class Component : EngineObject
{
    /// <summary>A disabled component gets no ticks.</summary>
    [Serialized]
    private bool _enabled = true;

    internal ComponentStage Stage;
    internal TickSlots TickSlots;
    internal List<Routine>? Routines;

    /// <summary>Distinguishes the component in content when its object has several of the same type.</summary>
    internal string Label = "";

    public SceneObject SceneObject { get; internal set; }

    public Transform Transform => SceneObject.Transform;

    /// <summary>The name of the component's object.</summary>
    public override string Name
    {
        get => SceneObject?.Name ?? "";
        set => SceneObject.Name = value;
    }

    public override bool IsDestroyPending => DestroyRequested || SceneObject is { IsDestroyPending: true };

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            LifeCycle.EnabledChanged(this);
        }
    }

    /// <summary>True between the enabled and disabled callbacks.</summary>
    internal bool IsInPlay => (Stage & ComponentStage.Enabled) != 0;

    internal bool WasCreated => (Stage & ComponentStage.Created) != 0;

    /// <summary>Whether it is enabled and its object is active in the hierarchy.</summary>
    public bool IsActiveAndEnabled => _enabled && SceneObject.ActiveInHierarchy;

    public T? GetComponent<T>()
        where T : class => SceneObject.GetComponent<T>();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component)
        where T : class => SceneObject.TryGetComponent(out component);

    public T[] GetComponents<T>()
        where T : class => SceneObject.GetComponents<T>();

    public T? GetComponentInParent<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentInParent<T>(includeInactive);

    public T[] GetComponentsInParent<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentsInParent<T>(includeInactive);

    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentInChildren<T>(includeInactive);

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Runs the iterator up to its first yield and resumes it on later frames.</summary>
    public Routine StartRoutine(IEnumerator steps) => RoutineRunner.Start(this, steps);

    /// <summary>Stops a routine; does nothing if it is null or has ended.</summary>
    public void StopRoutine(Routine? routine) => RoutineRunner.Stop(routine);

    /// <summary>Stops the routine that runs this iterator, if any.</summary>
    public void StopRoutine(IEnumerator? steps) => RoutineRunner.Stop(this, steps);

    public void StopAllRoutines() => RoutineRunner.StopAll(this);

    /// <summary>Called once, on first activation, inside the call that creates or activates the object.</summary>
    protected virtual void WhenCreated() { }

    protected virtual void WhenEnabled() { }

    /// <summary>Called once, before the component's first frame.</summary>
    protected virtual void WhenStarted() { }

    protected virtual void WhenDisabled() { }

    /// <summary>Called in place of the destroyed callback if the component was never created.</summary>
    protected virtual void WhenDiscarded() { }

    /// <summary>Called when the window closes, while all objects are still alive.</summary>
    protected virtual void WhenQuit() { }

    /// <summary>Called when the window is minimized or loses focus (true), and when it returns (false).</summary>
    protected virtual void WhenPaused(bool paused) { }

    internal void RaiseCreated() => WhenCreated();

    internal void RaiseEnabled() => WhenEnabled();

    internal void RaiseStarted() => WhenStarted();

    internal void RaiseDisabled() => WhenDisabled();

    internal void RaiseDiscarded() => WhenDiscarded();

    internal void RaiseQuit() => WhenQuit();

    internal void RaisePaused(bool paused) => WhenPaused(paused);
}

/// <summary>The life cycle callbacks that a component has received.</summary>
[Flags]
internal enum ComponentStage : byte
{
    None = 0,
    Created = 1,
    Enabled = 2,
    StartQueued = 4,
    Started = 8,
}
