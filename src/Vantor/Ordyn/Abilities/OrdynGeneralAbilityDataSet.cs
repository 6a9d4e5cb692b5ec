namespace Vantor;

/// <summary>Connects an ability main with its starter. Every event passes the ability main.</summary>
public sealed class OrdynGeneralAbilityDataSet : MBDataSet<OrdynGeneralAbilityDataSet>
{
    [Serialized]
    private SceneObject? _abilityPrefab;

    private readonly CallbackList<Action<IMainBehaviour>> _finished = new();
    private readonly CallbackList<Action<IMainBehaviour>> _cancelled = new();
    private readonly CallbackList<Action<IMainBehaviour>> _cancelledOrFinished = new();
    private readonly CallbackList<Action<IMainBehaviour>> _requestCancel = new();

    public event Action<IMainBehaviour> onAbilityFinished
    {
        add => _finished.Add(value);
        remove => _finished.Remove(value);
    }

    public event Action<IMainBehaviour> onAbilityCancelled
    {
        add => _cancelled.Add(value);
        remove => _cancelled.Remove(value);
    }

    public event Action<IMainBehaviour> onAbilityCancelledOrFinished
    {
        add => _cancelledOrFinished.Add(value);
        remove => _cancelledOrFinished.Remove(value);
    }

    /// <summary>Whichever state runs the ability performs the cancel.</summary>
    public event Action<IMainBehaviour> onRequestCancelAbility
    {
        add => _requestCancel.Add(value);
        remove => _requestCancel.Remove(value);
    }

    public SceneObject? AbilityPrefab => _abilityPrefab;

    /// <summary>Set by the starter before it begins the ability main.</summary>
    public IMainBehaviour AbilityUser { get; set; }

    public bool IsAbilityFinished { get; private set; }

    public void CheckoutAbilityBeginning() => IsAbilityFinished = false;

    public void CheckoutAbilityFinished()
    {
        if (IsAbilityFinished)
            Log.Error("This ability already called as finished. There is logical error!", Main);
        IsAbilityFinished = true;
        _finished.Raise(Main);
        _cancelledOrFinished.Raise(Main);
    }

    public void InvokeAbilityCancelled()
    {
        _cancelled.Raise(Main);
        _cancelledOrFinished.Raise(Main);
    }

    public void RequestCancelAbility() => _requestCancel.Raise(Main);
}
