namespace Game;

/// <summary>The console's hidden unlock sequence: an exact number of presses on one target, then on another.</summary>
public sealed class DevconsoleActivationState : MonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _isDebuggerValidated = new();

    /// <summary>Shown once unlocked; opens the console directly.</summary>
    [Serialized]
    private PointerEnterExitBehaviour _validatedUserButton;

    /// <summary>The second target.</summary>
    [Serialized]
    private PointerEnterExitBehaviour _toggle;

    /// <summary>The first target.</summary>
    [Serialized]
    private PointerEnterExitBehaviour _closeButton;

    /// <summary>Presses needed on the second target.</summary>
    [Serialized]
    private int _requiredToggleCountAfterClosesComplete = 3;

    /// <summary>Presses needed on the first target.</summary>
    [Serialized]
    private int _requiredCloseCount = 3;

    private int _closeButtonCount;
    private int _toggleButtonClicked;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        OnPress(_toggle, s => s.OnTogglePressed());
        OnPress(_closeButton, s => s._closeButtonCount++);
        OnPress(_validatedUserButton, _ => DebugConsole.Open());
        this.Subscribe(_isDebuggerValidated.Get(VariableBlackboard), (s, isValidated) => s.ShowButton(isValidated));
        ShowButton(_isDebuggerValidated.Value);
    }

    private void OnPress(PointerEnterExitBehaviour target, Action<DevconsoleActivationState> handler) =>
        this.Subscribe(target, (t, h) => t.onPress += h, (t, h) => t.onPress -= h, handler);

    private void ShowButton(bool isShown) => _validatedUserButton.SceneObject.SetActive(isShown);

    private void OnTogglePressed()
    {
        if (_closeButtonCount != _requiredCloseCount)
        {
            _closeButtonCount = _toggleButtonClicked = 0;
        }
        else if (++_toggleButtonClicked == _requiredToggleCountAfterClosesComplete)
        {
            _isDebuggerValidated.Value = true;
            DebugConsole.Open();
        }
    }
}
