namespace Vantor;

/// <summary>
/// A lightweight panel: shows and hides a canvas group with a fade or optional states, and handles the global panel
/// commands. Commands that arrive during a transition are ignored.
/// </summary>
public class DirezizUIPanel : CustomMainBehaviour, IAppearableActor, IPanelKeyOwner
{
    [Serialized]
    private UIPanelKey? _panelKey;

    /// <summary>Serves as the movement transform; defaults to the panel's own.</summary>
    [Serialized]
    private Transform? _visiblePart;

    [Serialized]
    private CanvasGroup _panelCanvasGroup;

    /// <summary>Seconds of the built-in fade, in scaled time.</summary>
    [Serialized]
    private float _defaultAppearDisappearDuration = 0.4f;

    [Serialized]
    private MonoStateComponent? _initialize;

    [Serialized]
    private MonoStateComponent? _beginning;

    [Serialized]
    private MonoStateComponent? _stopping;

    /// <summary>Run instantly; the panel then counts as visible without raising its visible event.</summary>
    [Serialized]
    private MonoStateComponent? _immediateShow;

    /// <summary>Replaces the fade; must finish itself.</summary>
    [Serialized]
    private MonoStateComponent? _normalShow;

    [Serialized]
    private MonoStateComponent? _visible;

    /// <summary>Run instantly; the panel then counts as hidden without raising its hidden event.</summary>
    [Serialized]
    private MonoStateComponent? _immediateHide;

    /// <summary>Replaces the fade; must finish itself.</summary>
    [Serialized]
    private MonoStateComponent? _normalHide;

    [Serialized]
    private MonoStateComponent? _hidden;

    /// <summary>The initial state.</summary>
    [Serialized]
    private PanelStates _currentState = PanelStates.Hidden;

    private DirezizUIPanelCommandKeeper? _keeper;

    static DirezizUIPanel() =>
        Runtime.OnReset(() =>
            onPanelBeginAppearGlobal = onPanelBeginHideGlobal = onPanelHiddenGlobal = onPanelVisibleGlobal = null
        );

    public static event Action<DirezizUIPanel>? onPanelBeginAppearGlobal;

    public static event Action<DirezizUIPanel>? onPanelBeginHideGlobal;

    public static event Action<DirezizUIPanel>? onPanelHiddenGlobal;

    public static event Action<DirezizUIPanel>? onPanelVisibleGlobal;

    public event Action<DirezizUIPanel>? onPanelBeginAppear;

    public event Action<DirezizUIPanel>? onPanelBeginHide;

    public event Action<DirezizUIPanel>? onPanelHidden;

    public event Action<DirezizUIPanel>? onPanelVisible;

    public enum PanelStates
    {
        Showing,
        Hiding,
        Hidden,
        Visible,
    }

    public virtual UIPanelKey? PanelKey => _panelKey;

    public PanelStates CurrentState => _currentState;

    public override Transform MovementTransform
    {
        get => _visiblePart ?? Transform;
        set => _visiblePart = value;
    }

    public virtual void Show()
    {
        if (!BeginShowing())
            return;
        if (Alive(_normalShow))
            RunUntilFinished(_normalShow, CompleteAsVisible);
        else
            StartRoutine(Fade(1, CompleteAsVisible));
    }

    public virtual void ImmediateShow()
    {
        if (!BeginShowing())
            return;
        if (Alive(_immediateShow))
        {
            _immediateShow.CheckoutInstant(this);
            _currentState = PanelStates.Visible;
            return;
        }
        _panelCanvasGroup.Alpha = 1;
        CompleteAsVisible();
    }

    public virtual void Hide()
    {
        if (!BeginHiding())
            return;
        if (Alive(_normalHide))
            RunUntilFinished(_normalHide, CompleteAsHidden);
        else
            StartRoutine(Fade(0, CompleteAsHidden));
    }

    public virtual void ImmediateHide()
    {
        if (!BeginHiding())
            return;
        if (Alive(_immediateHide))
        {
            _immediateHide.CheckoutInstant(this);
            _currentState = PanelStates.Hidden;
            return;
        }
        _panelCanvasGroup.Alpha = 0;
        CompleteAsHidden();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        MonoStateComponent?[] states =
        [
            _initialize,
            _beginning,
            _stopping,
            _immediateShow,
            _normalShow,
            _visible,
            _immediateHide,
            _normalHide,
            _hidden,
        ];
        foreach (var state in states)
            state.InitializeFor(this);
        _keeper = DirezizUIPanelCommandKeeper.instance;
        _keeper?.Subscribe(OnShowCommand, OnImmediateShowCommand, OnHideCommand, OnImmediateHideCommand);
        _panelCanvasGroup.BlocksRaycasts = false;
        _initialize?.CheckoutInstant(this);
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        _beginning?.CheckoutInstant(this);
    }

    protected override void OnStop()
    {
        base.OnStop();
        _stopping?.CheckoutInstant(this);
    }

    protected override void OnBeingDestroyed()
    {
        base.OnBeingDestroyed();
        _keeper?.Unsubscribe(OnShowCommand, OnImmediateShowCommand, OnHideCommand, OnImmediateHideCommand);
    }

    private void OnShowCommand(PanelCommandArg command)
    {
        if (UIPanelKey.AreSame(command.PanelKey, PanelKey))
            Show();
    }

    private void OnImmediateShowCommand(PanelCommandArg command)
    {
        if (UIPanelKey.AreSame(command.PanelKey, PanelKey))
            ImmediateShow();
    }

    private void OnHideCommand(PanelCommandArg command)
    {
        if (UIPanelKey.AreSame(command.PanelKey, PanelKey))
            Hide();
    }

    private void OnImmediateHideCommand(PanelCommandArg command)
    {
        if (UIPanelKey.AreSame(command.PanelKey, PanelKey))
            ImmediateHide();
    }

    private bool BeginShowing()
    {
        if (_currentState != PanelStates.Hidden)
            return false;
        _currentState = PanelStates.Showing;
        onPanelBeginAppear?.Invoke(this);
        onPanelBeginAppearGlobal?.Invoke(this);
        _hidden?.CheckoutIf(this, false);
        return true;
    }

    private bool BeginHiding()
    {
        if (_currentState != PanelStates.Visible)
            return false;
        _currentState = PanelStates.Hiding;
        _panelCanvasGroup.BlocksRaycasts = false;
        onPanelBeginHide?.Invoke(this);
        onPanelBeginHideGlobal?.Invoke(this);
        _visible?.CheckoutIf(this, false);
        return true;
    }

    private void CompleteAsVisible()
    {
        _visible?.CheckoutEnter(this);
        _panelCanvasGroup.BlocksRaycasts = true;
        _currentState = PanelStates.Visible;
        onPanelVisible?.Invoke(this);
        onPanelVisibleGlobal?.Invoke(this);
    }

    private void CompleteAsHidden()
    {
        _hidden?.CheckoutEnter(this);
        _currentState = PanelStates.Hidden;
        onPanelHidden?.Invoke(this);
        onPanelHiddenGlobal?.Invoke(this);
    }

    private void RunUntilFinished(MonoStateComponent state, Action complete)
    {
        state.onStateFinish += OnFinish;
        state.CheckoutEnter(this);

        void OnFinish(IActorState finished)
        {
            state.onStateFinish -= OnFinish;
            state.CheckoutExit();
            complete();
        }
    }

    private IEnumerator<Wait?> Fade(float target, Action complete)
    {
        var start = _panelCanvasGroup.Alpha;
        for (var elapsed = 0f; elapsed < _defaultAppearDisappearDuration; )
        {
            elapsed += Time.Delta;
            _panelCanvasGroup.Alpha = float.Lerp(start, target, Math.Min(elapsed / _defaultAppearDisappearDuration, 1));
            yield return null;
        }
        _panelCanvasGroup.Alpha = target;
        complete();
    }
}
