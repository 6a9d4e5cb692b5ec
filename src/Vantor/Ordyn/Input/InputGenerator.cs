namespace Vantor;

/// <summary>A source of input that can be found by its key. The first generator with a key keeps it.</summary>
public abstract class InputGenerator : Component
{
    private static readonly Dictionary<InputKey, InputGenerator> Registered = [];

    [Serialized]
    private bool isActive = true;

    [Serialized]
    private InputKey? inputKey;

    [Serialized]
    public EngineEvent OnActivateInput = new();

    [Serialized]
    public EngineEvent OnDeactivateInput = new();

    private InputKey? _registeredKey;

    static InputGenerator() => Runtime.OnReset(Registered.Clear);

    /// <summary>Carries the old key, then the new one.</summary>
    public event Action<InputKey?, InputKey?>? onInputKeyChanged;

    public abstract bool HasInput { get; }

    public bool IsActive
    {
        get => isActive;
        set
        {
            var wasActive = isActive;
            isActive = value;
            Log.Info("ON SET INPUT IS ACTIVE");
            if (value == wasActive)
                return;
            if (value)
                OnInputActivate();
            else
                OnInputDeactivate();
            Log.Info(value ? "ON SET INPUT IS ACTIVE = TRUE" : "ON SET INPUT IS ACTIVE = FALSE");
        }
    }

    /// <summary>The generator stays registered under the key that it was created with.</summary>
    public InputKey? InputKey
    {
        get => inputKey;
        set
        {
            if (value == inputKey)
                return;
            (var old, inputKey) = (inputKey, value);
            onInputKeyChanged?.Invoke(old, value);
        }
    }

    /// <summary>Throws for a key that is not registered.</summary>
    public static InputGenerator FindInputGenerator(InputKey key) => Registered[key];

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (inputKey is not null && Registered.TryAdd(inputKey, this))
            _registeredKey = inputKey;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (_registeredKey is not null)
            Registered.Remove(_registeredKey);
    }

    protected virtual void OnInputActivate() => OnActivateInput.Invoke();

    protected virtual void OnInputDeactivate() => OnDeactivateInput.Invoke();
}
