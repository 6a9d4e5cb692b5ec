/*
 * Decides which disable template is active on a main and announces the changes. Requests go
 * through the ActiveDisablePrefab setter, which checks immunity first and then clears, restarts or
 * begins. Begin and Clear update the template, its priority, the IsDisabled flag and the main's
 * tag together. Playing the disable is left to the listeners of onDisableMustBegin.
 */
namespace Vantor;

/// <summary>A character's active disable, if any. The state that runs it assigns null when it ends.</summary>
public class OrdynDisableReceiverDataSet : MBDataSet
{
    /// <summary>On the main for as long as it is disabled.</summary>
    public const string DisabledTag = "IsDisabled";

    private const double RestartCooldown = 0.2;

    [Serialized]
    private SceneObject? _testDisablePrefab;

    /// <summary>Tags that make the main immune. They also block clearing the disable.</summary>
    [Serialized]
    private List<GenericKey> _mustNotExistTags = [];

    private SceneObject? _activeDisablePrefab;
    private int _activeDisablePriority;
    private bool _perAssignReenter;
    private double _startedAt;

    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onActiveDisableChanged;

    /// <summary>Raised when the template must start playing from its beginning.</summary>
    public event Action<IMainBehaviour, SceneObject>? onDisableMustBegin;

    public event Action<IMainBehaviour, bool, bool>? onIsDisabledChanged;

    /// <summary>Accepts a first disable, one of higher priority than the active one, or null to end it.</summary>
    public SceneObject? ActiveDisablePrefab
    {
        // A destroyed template reads as null, though the field still refers to it until the next
        // Clear or Begin.
        get => Alive(_activeDisablePrefab) ? _activeDisablePrefab : null;
        set
        {
            // A null request is judged by the active template: while the main is immune, only a
            // disable that overrides immunity can be ended.
            if (IsImmune && !OverridesImmunity(value ?? _activeDisablePrefab))
                return;
            if (!Alive(value))
                Clear();
            else if (value == _activeDisablePrefab)
                Restart(value);
            else
                Begin(value);
        }
    }

    public bool IsDisabled { get; private set; }

    /// <summary>Whether the active disable overrides immunity.</summary>
    public bool IsImmunityOverridden => OverridesImmunity(_activeDisablePrefab);

    private bool IsImmune
    {
        get
        {
            foreach (var tag in _mustNotExistTags)
                if (Main.ContainsTag(tag.ID))
                    return true;
            return false;
        }
    }

    public void TestDisable() => ActiveDisablePrefab = _testDisablePrefab;

    public void TestClearDisable() => ActiveDisablePrefab = null;

    private static bool OverridesImmunity(SceneObject? template) =>
        Alive(template) && template.GetComponent<OrdynCharacterDisableObject>() is { OverridesImmunity: true };

    private void Clear()
    {
        // Tests the reference, not Alive, so a template destroyed while active is still cleared
        // and its tag removed.
        if (_activeDisablePrefab is not { } old)
            return;
        (_activeDisablePrefab, _activeDisablePriority, _perAssignReenter) = (null, -1, false);
        // Raised before SetDisabled, so these handlers still see IsDisabled as true.
        onActiveDisableChanged?.Invoke(Main, old, null);
        SetDisabled(false);
    }

    private void Restart(SceneObject template)
    {
        // With a start at 10.0, assigning again at 10.1 is ignored; at 10.3 it restarts, and the
        // cooldown then counts from 10.3.
        if (!_perAssignReenter || Time.Now < _startedAt + RestartCooldown)
            return;
        _startedAt = Time.Now;
        onDisableMustBegin?.Invoke(Main, template);
    }

    private void Begin(SceneObject template)
    {
        if (template.GetComponent<OrdynCharacterDisableObject>() is not { } disable)
        {
            Log.Error(
                $"{template.Name} is not a disable: its root has no {nameof(OrdynCharacterDisableObject)}.",
                template
            );
            return;
        }
        var old = ActiveDisablePrefab;
        // Equal priority also keeps the active disable: against an active 5, another 5 is refused
        // and a 6 replaces it.
        if (old is not null && _activeDisablePriority >= disable.Priority)
            return;
        // The template, priority and start time are set before any event is raised, so handlers
        // already see the new disable.
        _activeDisablePrefab = template;
        (_activeDisablePriority, _perAssignReenter) = (disable.Priority, disable.PerAssignReenter);
        _startedAt = Time.Now;
        SetDisabled(true);
        onActiveDisableChanged?.Invoke(Main, old, template);
        onDisableMustBegin?.Invoke(Main, template);
    }

    private void SetDisabled(bool value)
    {
        var old = IsDisabled;
        IsDisabled = value;
        ModifyMainTag(DisabledTag, value);
        // Replacing one disable with another keeps the value at true and raises nothing here.
        if (old != value)
            onIsDisabledChanged?.Invoke(Main, old, value);
    }
}
