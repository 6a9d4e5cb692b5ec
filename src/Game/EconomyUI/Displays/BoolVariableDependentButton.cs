namespace Game;

/// <summary>Makes a button interactable only while a variable is true, and dims its images otherwise.</summary>
public sealed class BoolVariableDependentButton : DirezizApplicationBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> boolVariableData = new();

    [Serialized]
    private bool changeColorOnDisable;

    [Serialized]
    private List<Image> images = [];

    /// <summary>Scales red, green and blue while the variable is false.</summary>
    [Serialized]
    private float disabledColorMultiplier = 0.8f;

    private readonly Dictionary<Image, Color> defaultColors = [];
    private Button? button;
    private bool _isControlling = true;

    /// <summary>Clear it to let other code drive the button; setting it again applies the variable's value at once.</summary>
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
        boolVariableData.Get(null)?.onVariableValueChanged += OnVariableChanged;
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
