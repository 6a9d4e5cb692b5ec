/*
 * Follows one use of a main from BeginUse until it is finished or cancelled. Both endings go
 * through EndUse, which lets the first one win, raises its own event and then the combined one,
 * and may stop the main. A stop of the main also counts as a cancel. IsFinishedOrCancelled is the
 * shared state that makes later endings do nothing until the next begin.
 */
namespace Vantor;

/// <summary>Tracks which main is using this one and how the use ends.</summary>
public class VantMainUsedMainDataSet : MBDataSet
{
    /// <summary>Stops the main when its use ends.</summary>
    [Serialized]
    private bool _stopOnFinish;

    private readonly CallbackList<Action<MainUsedMainEventArgs>> _mainFinished = new();
    private readonly CallbackList<Action<MainUsedMainEventArgs>> _mainCancelled = new();
    private readonly CallbackList<Action<MainUsedMainEventArgs>> _mainCancelOrFinish = new();
    private readonly CallbackList<Action<MainUsedMainRequestArgs>> _requestCancel = new();
    private GOPoolMember? _poolMember;
    /// <summary>
    /// True while BeginUse is starting the main, which tells OnMainBegin whether an ending belongs
    /// to the current use.
    /// </summary>
    private bool _isBeginningUse;

    public event Action<MainUsedMainEventArgs> onMainFinished
    {
        add => _mainFinished.Add(value);
        remove => _mainFinished.Remove(value);
    }

    public event Action<MainUsedMainEventArgs> onMainCancelled
    {
        add => _mainCancelled.Add(value);
        remove => _mainCancelled.Remove(value);
    }

    public event Action<MainUsedMainEventArgs> onMainCancelOrFinish
    {
        add => _mainCancelOrFinish.Add(value);
        remove => _mainCancelOrFinish.Remove(value);
    }

    /// <summary>Requests that the user release the main.</summary>
    public event Action<MainUsedMainRequestArgs> requestCancel
    {
        add => _requestCancel.Add(value);
        remove => _requestCancel.Remove(value);
    }

    /// <summary>
    /// Ending a use leaves this set, so handlers can still read who the user was.
    /// </summary>
    public IMainBehaviour? User { get; set; }

    public bool StopOnFinish
    {
        get => _stopOnFinish;
        set => _stopOnFinish = value;
    }

    public bool IsFinishedOrCancelled { get; private set; }

    /// <summary>
    /// Begins the main for a user. The use starts first, so that the main's states can end it during their enter.
    /// </summary>
    public void BeginUse(IMainBehaviour user)
    {
        (User, IsFinishedOrCancelled, _isBeginningUse) = (user, false, true);
        // Does nothing if the main already runs; the use has still begun, because the state was
        // reset above.
        Main.BeginIfNot();
        _isBeginningUse = false;
    }

    public void CheckoutMainFinished(string eventID) => EndUse(_mainFinished, eventID);

    public void CheckoutMainCancelled(string eventID) => EndUse(_mainCancelled, eventID);

    public void ForceCancelMain(string requestID)
    {
        // Handlers may end the use themselves in response, in which case the cancel below does
        // nothing.
        _requestCancel.Raise(new MainUsedMainRequestArgs(requestID));
        CheckoutMainCancelled(requestID);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        _poolMember = main.GetComponent<GOPoolMember>();
        main.onMainBegin += OnMainBegin;
        main.onMainStop += OnMainStop;
    }

    protected override void OnRemoveData(IMainBehaviour main)
    {
        base.OnRemoveData(main);
        main.onMainBegin -= OnMainBegin;
        main.onMainStop -= OnMainStop;
    }

    /// <summary>
    /// A begin outside BeginUse clears the flag, since true &amp; false is false. During BeginUse
    /// it is kept: if a state ends the use while it is entered, true &amp; true stays true, and the
    /// use isn't reopened when the begin event follows.
    /// </summary>
    private void OnMainBegin(IMainBehaviour main) => IsFinishedOrCancelled &= _isBeginningUse;

    /// <summary>
    /// Has an effect when the main stops in the middle of a use; after an ending, EndUse returns at
    /// once.
    /// </summary>
    private void OnMainStop(IMainBehaviour main) => CheckoutMainCancelled("Stop Cancel");

    private void EndUse(CallbackList<Action<MainUsedMainEventArgs>> handlers, string eventID)
    {
        if (IsFinishedOrCancelled)
            return;
        // Set before any handler runs, because handlers and StopIfNot can lead back here. With
        // _stopOnFinish, a finish stops the main, whose stop event asks for a cancel, and that
        // cancel must find the use already ended.
        IsFinishedOrCancelled = true;
        // The ID falls back to the main's name when it has no pool member.
        var args = new MainUsedMainEventArgs(eventID, Main, _poolMember?.PrefabID ?? Main.Name);
        handlers.Raise(args);
        _mainCancelOrFinish.Raise(args);
        if (_stopOnFinish)
            Main.StopIfNot();
    }
}

/// <summary>The reason a use ended, the main that was used and the ID of its template.</summary>
public record struct MainUsedMainEventArgs(string EventID, IMainBehaviour Instance, string MainID);

/// <summary>
/// ForceCancelMain passes the same ID on as the EventID of the cancel.
/// </summary>
public record struct MainUsedMainRequestArgs(string RequestID);
