/*
 * On start it registers with the StoreItemsHelper found through the global blackboard, which
 * answers by calling RefreshVisual with the template to show. The refresh channel repeats that
 * registration to get a new answer, and destruction withdraws it. Subclasses can change how the
 * object is created by overriding InstantiateVisual.
 */
namespace Vantor;

/// <summary>
/// Shows the player's selected item of a category as a child object. Without a published helper it keeps the default
/// model.
/// </summary>
public class DynamicMarketVisual : Component, IMarketVisualReciever
{
    [Serialized]
    private SceneObject? DefaultModel;

    [Serialized]
    private ItemKeyProvider? DefaultVisualKey;

    /// <summary>Reassigns the visual.</summary>
    [Serialized]
    private EventSignalContainer? RefreshVisualEvent;

    [Serialized]
    private BlackboardKey StoreItemsBlackboardKey;

    /// <summary>The object that carries the <see cref="StoreItemsHelper"/>.</summary>
    [Serialized]
    private SceneObjectCVK StoreItemsManagerCVK;

    private readonly ChannelSubscriptions _signals = new();
    /// <summary>
    /// Begins as the default model, so the first refresh destroys that model like any other visual.
    /// </summary>
    private SceneObject? visualInstance;

    public event Action<SceneObject?>? OnMarketVisualRecieved;

    public ItemKeyProvider? DefaultVisual
    {
        get => DefaultVisualKey;
        set => DefaultVisualKey = value;
    }

    public EventSignalContainer? RefreshEvent
    {
        get => RefreshVisualEvent;
        set => RefreshVisualEvent = value;
    }

    /// <summary>
    /// Looked up on each use, so a helper published later is still found. Null if the key isn't
    /// published, the object is missing, or its helper is absent or not running.
    /// </summary>
    private StoreItemsHelper? Helper =>
        StoreItemsManagerCVK.TryGet(GlobalBlackboardKeeper.Get(StoreItemsBlackboardKey), out var manager)
        && manager.Value?.GetComponent<StoreItemsHelper>() is { IsRunning: true } helper
            ? helper
            : null;

    /// <summary>
    /// A null or destroyed template leaves no visual, and listeners then receive null.
    /// </summary>
    public virtual void RefreshVisual(SceneObject? template)
    {
        Destroy(visualInstance);
        visualInstance = Alive(template) ? InstantiateVisual(template) : null;
        OnMarketVisualRecieved?.Invoke(visualInstance);
        Log.Info("Market visual changed to " + SceneObject);
    }

    /// <summary>
    /// Can be repeated: the helper lists a receiver once but refreshes it on each call.
    /// </summary>
    public virtual void Assign() => Helper?.AssignVisualReciever(this);

    public virtual void UnAssign() => Helper?.UnassignVisualReciever(this);

    protected virtual SceneObject InstantiateVisual(SceneObject template) => Instantiate(template, Transform);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        visualInstance = DefaultModel;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // The default item names the category, so without it there is nothing to ask for and the
        // default model stays.
        if (!Alive(DefaultVisualKey))
            return;
        Assign();
        _signals.Subscribe(RefreshVisualEvent, Assign);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _signals.UnsubscribeAll();
        if (Alive(DefaultVisualKey))
            UnAssign();
    }
}
