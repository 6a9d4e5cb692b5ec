namespace Vantor;

/// <summary>A pair of locomotion templates. The change events pass the main, the old and the new template.</summary>
public sealed class OrdynDefaultLocomotionBodyRuleDataSet : MBDataSet
{
    [Serialized]
    private SceneObject? _airborneLocomotionPrefab;

    [Serialized]
    private SceneObject? _groundedPrefabLocomotionPrefab;

    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onAirborneLocomotionPrefabChanged;
    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onGroundedLocomotionPrefabChanged;
    public event Action<IMainBehaviour>? onAnyPrefabChanged;

    public SceneObject? AirborneLocomotionPrefab
    {
        get => _airborneLocomotionPrefab;
        set => Set(ref _airborneLocomotionPrefab, value, onAirborneLocomotionPrefabChanged);
    }

    public SceneObject? GroundedLocomotionPrefab
    {
        get => _groundedPrefabLocomotionPrefab;
        set => Set(ref _groundedPrefabLocomotionPrefab, value, onGroundedLocomotionPrefabChanged);
    }

    private void Set(
        ref SceneObject? prefab,
        SceneObject? value,
        Action<IMainBehaviour, SceneObject?, SceneObject?>? changed
    )
    {
        (var old, prefab) = (prefab, value);
        if (old == value)
            return;
        changed?.Invoke(Main, old, value);
        onAnyPrefabChanged?.Invoke(Main);
    }
}
