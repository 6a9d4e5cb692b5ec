/*
 * Moves one UI element between closed and opened and tells listeners about each step. OpenIfNot
 * and CloseIfNot set the transitional status; Transition then finishes at once, follows a clip, or
 * leaves the progress to outside calls of UpdateVisibility. These paths meet in EndTransition,
 * which applies the final state through Settle before it raises onOpened or onClosed. Handlers run
 * inside these calls and can change the status again. OnInitializeData has to come first, since it
 * sets the clip callback and settles the initial status.
 */
namespace Game;

/// <summary>The state of a UI element that opens and closes: instantly, with a clip, or driven externally.</summary>
public sealed class ToggleableDataSet : MBDataSet
{
    /// <summary>Fraction of a clip's length over which it fades in.</summary>
    private const float CrossFade = 0.25f;

    /// <summary>The initial status.</summary>
    [Serialized]
    private ToggleableStatus _toggleableStatus;

    [Serialized]
    private ToggleableProcessMode _openingMode;

    [Serialized]
    private ToggleableProcessMode _closingMode;

    [Serialized]
    private CanvasGroup? _canvasGroup;

    /// <summary>Activated once opened, deactivated once closed.</summary>
    [Serialized]
    private SceneObject? _toggleObject;

    /// <summary>Play the clips on the player below instead of the main's own.</summary>
    [Serialized]
    private bool _useTransientClipster;

    [Serialized]
    private AnimationPlayer? _transientClipster;

    [Serialized]
    private AnimationClip? _openingClip;

    [Serialized]
    private AnimationClip? _closingClip;

    /// <summary>Playback speed of the opening clip.</summary>
    [Serialized]
    private float _openingSpeed = 1;

    /// <summary>Playback speed of the closing clip.</summary>
    [Serialized]
    private float _closingSpeed = 1;

    [Serialized]
    private AnimationClip? _openedClip;

    [Serialized]
    private AnimationClip? _closedClip;

    [Serialized]
    private OrdynEventField _openIfNot = new();

    [Serialized]
    private OrdynEventField _closeIfNot = new();

    /// <summary>
    /// The callback reads _clipState without a null check, so it may be registered only while that
    /// field is set: Transition assigns the state before registering, and StopFollowingClip
    /// unregisters before clearing it.
    /// </summary>
    private readonly UpdateListener _clipUpdate = new();
    private AnimationState? _clipState;

    public event Action<ToggleableDataSet>? onClosed;
    public event Action<ToggleableDataSet>? onBeginClosing;
    public event Action<ToggleableDataSet>? onOpened;
    public event Action<ToggleableDataSet>? onBeginOpening;
    public event Action<ToggleableDataSet>? whileClosing;
    public event Action<ToggleableDataSet>? whileOpening;
    public event Action<ToggleableDataSet>? onStatusChanged;

    public ToggleableStatus Status => _toggleableStatus;

    public ToggleableProcessMode OpeningMode
    {
        get => _openingMode;
        set => _openingMode = value;
    }

    public ToggleableProcessMode ClosingMode
    {
        get => _closingMode;
        set => _closingMode = value;
    }

    public CanvasGroup? CanvasGroup
    {
        get => _canvasGroup;
        set => _canvasGroup = value;
    }

    /// <summary>
    /// Decided once in OnInitializeData. Assigning CanvasGroup later does not turn it on.
    /// </summary>
    public bool UpdatesCanvasGroup { get; private set; }

    /// <summary>From 0, closed, to 1, opened.</summary>
    public float Visibility { get; set; }

    public bool IsOpened => Status == ToggleableStatus.Opened;
    public bool IsOpening => Status == ToggleableStatus.Opening;
    public bool IsClosing => Status == ToggleableStatus.Closing;
    public bool IsVisible => Status != ToggleableStatus.Closed;
    public bool IsOpeningOrOpened => IsOpening || IsOpened;
    public bool IsClosingOrClosed => !IsOpeningOrOpened;
    public bool IsTransitioning => IsOpening || IsClosing;
    public bool IsImmediateOpening => _openingMode == ToggleableProcessMode.Immediate;
    public bool IsImmediateClosing => _closingMode == ToggleableProcessMode.Immediate;
    public bool IsAnimatedOpening => _openingMode == ToggleableProcessMode.Animation;
    public bool IsAnimatedClosing => _closingMode == ToggleableProcessMode.Animation;
    /// <summary>
    /// Also true for an element that opens and closes at once but has a clip for its opened or
    /// closed state, because Settle needs a player for that too.
    /// </summary>
    public bool IsAnimated =>
        IsAnimatedOpening || IsAnimatedClosing || _openedClip is not null || _closedClip is not null;

    /// <summary>
    /// With the flag set, the transient player must be assigned. Otherwise the main must have an
    /// IClipsterDataSet.
    /// </summary>
    public AnimationPlayer UsedClipster =>
        _useTransientClipster ? _transientClipster! : Main.GetDataSet<IClipsterDataSet>().Clipster;

    private CanvasGroup? HandledGroup => UpdatesCanvasGroup ? _canvasGroup : null;

    /// <summary>
    /// Does nothing if the main is missing or not running, or if the element is already opening or
    /// opened. A closing element is reversed, and its canvas group blocks raycasts again only once
    /// Settle has run.
    /// </summary>
    public void OpenIfNot(OrdynSenderArgs sender = default)
    {
        if (Main is not { IsRunning: true } || IsOpeningOrOpened)
            return;
        SetStatus(ToggleableStatus.Opening, onBeginOpening);
        // A handler of onBeginOpening or onStatusChanged may have closed the element already, and
        // then no opening may start. The mode is read only now, so those handlers can still change
        // it.
        if (IsOpening)
            Transition(_openingMode, _openingClip, _openingSpeed);
    }

    public void CloseIfNot(OrdynSenderArgs sender = default)
    {
        if (Main is not { IsRunning: true } || IsClosingOrClosed)
            return;
        // Input stops at the start of the closing, not at its end, so a panel that is fading out
        // takes no more clicks.
        HandledGroup?.BlocksRaycasts = false;
        SetStatus(ToggleableStatus.Closing, onBeginClosing);
        if (IsClosing)
            Transition(_closingMode, _closingClip, _closingSpeed);
    }

    public void TestOpen() => OpenIfNot();

    public void TestClose() => CloseIfNot();

    /// <summary>Drives a running opening or closing, which ends at 1 or 0.</summary>
    public void UpdateVisibility(float visibility)
    {
        if (!IsTransitioning)
            return;
        Visibility = Math.Clamp(visibility, 0, 1);
        HandledGroup?.Alpha = Visibility;
        (IsOpening ? whileOpening : whileClosing)?.Invoke(this);
        // The status is read again after the handlers. If one closes the element at 0.4 of an
        // opening, the test becomes 0.4 <= 0 and the closing goes on.
        if (IsOpening ? Visibility >= 1 : Visibility <= 0)
            EndTransition();
    }

    /// <summary>Skips the rest of a running opening or closing.</summary>
    public void EndTransition()
    {
        if (!IsTransitioning)
            return;
        // Settle replaces Opening with Opened, so the direction has to be remembered for choosing
        // the event. Listeners then find the final status, visibility and active object in place.
        var isOpen = IsOpening;
        Settle(isOpen);
        SetStatus(Status, isOpen ? onOpened : onClosed);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        UpdatesCanvasGroup = Alive(_canvasGroup);
        // Both clips play forwards, so a closing is mirrored: a quarter of the way through the
        // closing clip the visibility is 0.75.
        _clipUpdate.onInvoked = () =>
            UpdateVisibility(IsOpening ? _clipState!.NormalizedTime : 1 - _clipState!.NormalizedTime);
        _openIfNot.Register(main, OpenIfNot);
        _closeIfNot.Register(main, CloseIfNot);
        // An initial status of Opening becomes Opened, and Closing becomes Closed, without any
        // event.
        Settle(IsOpeningOrOpened);
    }

    protected override void OnRemoveData(IMainBehaviour main)
    {
        base.OnRemoveData(main);
        _openIfNot.Unregister(main, OpenIfNot);
        _closeIfNot.Unregister(main, CloseIfNot);
        StopFollowingClip();
    }

    /// <summary>
    /// Raises the specific event before onStatusChanged. An immediate opening gives onBeginOpening,
    /// onStatusChanged, onOpened, onStatusChanged. If a handler changes the status, the inner
    /// notifications come first and the outer onStatusChanged then reports the newer status, so
    /// listeners should read Status instead of counting calls.
    /// </summary>
    private void SetStatus(ToggleableStatus status, Action<ToggleableDataSet>? handlers)
    {
        StopFollowingClip();
        _toggleableStatus = status;
        handlers?.Invoke(this);
        onStatusChanged?.Invoke(this);
    }

    private void Transition(ToggleableProcessMode mode, AnimationClip? clip, float speed)
    {
        // Custom mode passes both tests and stays in transition until UpdateVisibility or
        // EndTransition is called.
        if (mode == ToggleableProcessMode.Immediate)
            EndTransition();
        if (mode != ToggleableProcessMode.Animation)
            return;
        _clipState = Play(clip!);
        _clipState.Speed = speed;
        // The end of the clip finishes the transition even if no update has seen the full
        // visibility. If an update got there first, EndTransition has already removed this
        // handler.
        _clipState.Events.End += EndTransition;
        _clipUpdate.RegisterTry(StaticUpdater.Instance!);
    }

    /// <summary>The clip of a reversed transition must drive neither the visibility nor the end of the new one.</summary>
    private void StopFollowingClip()
    {
        _clipUpdate.UnregisterTry();
        _clipState?.Events.End -= EndTransition;
        _clipState = null;
    }

    private void Settle(bool isOpen)
    {
        _toggleableStatus = isOpen ? ToggleableStatus.Opened : ToggleableStatus.Closed;
        Visibility = isOpen ? 1 : 0;
        _toggleObject?.SetActive(isOpen);
        if (HandledGroup is { } group)
            (group.Alpha, group.BlocksRaycasts) = (Visibility, isOpen);
        if ((isOpen ? _openedClip : _closedClip) is { } clip)
            Play(clip);
    }

    /// <summary>
    /// The fade scales with the clip: one of length 0.8 fades in over 0.2.
    /// </summary>
    private AnimationState Play(AnimationClip clip) =>
        UsedClipster.Play(clip, clip.Length * CrossFade, FadeMode.FromStart);
}
