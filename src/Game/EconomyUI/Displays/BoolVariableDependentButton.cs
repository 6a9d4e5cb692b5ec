namespace Game;

/// <summary>Lets a button answer only while a variable is true, and dims its images while it is not.</summary>
public sealed class BoolVariableDependentButton : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> boolVariableData = new();

    [Serialized]
    private bool changeColorOnDisable;

    [Serialized]
    private List<Image> images = [];

    [Serialized]
    private float disabledColorMultiplier = 0.8f;

    private readonly Dictionary<Image, Color> defaultColors = [];
    private Button? button;
    private bool _isControlling = true;

    /// <summary>Cleared, other code drives the button; set again, the variable's value is applied at once.</summary>
    public bool IsControlling
    {
        get => _isControlling;
        set
        {
            if (_isControlling == value)
                return;
            _isControlling = value;
            if (value && boolVariableData.Variable is { } variable)
                OnVariableChanged(variable.Value);
        }
    }

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        if (boolVariableData.IsGlobal && !boolVariableData.Key!.GlobalContains(boolVariableData.BlackboardKey!))
        {
            Log.Info("Variable do not exist globally, if you are aware of this, ignore this massage", this);
            return;
        }
        if ((button = GetComponent<Button>()) is null)
            return;
        foreach (var image in images)
            defaultColors[image] = image.Color;
        if (boolVariableData.Get(null) is { } variable)
            variable.onVariableValueChanged += OnVariableChanged;
        OnVariableChanged(boolVariableData.Value);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        boolVariableData.Variable?.onVariableValueChanged -= OnVariableChanged;
    }

    public void OnVariableChanged(bool value)
    {
        if (!_isControlling || !Alive(button))
            return;
        button.Interactable = value;
        if (!changeColorOnDisable)
            return;
        foreach (var (image, color) in defaultColors)
            image.Color = value
                ? color
                : new Color(
                    color.R * disabledColorMultiplier,
                    color.G * disabledColorMultiplier,
                    color.B * disabledColorMultiplier,
                    color.A
                );
    }
}
