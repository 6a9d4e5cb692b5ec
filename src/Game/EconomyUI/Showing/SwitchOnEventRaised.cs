using System.Collections;

namespace Game;

/// <summary>Activates or deactivates another object whenever a channel is raised. It is subscribed only while enabled.</summary>
public abstract class SwitchOnEventRaised : Component
{
    /// <summary>The channel that triggers the switch.</summary>
    [Serialized]
    private EventSignalContainer _event;

    /// <summary>It may be inactive, but not the object of this component.</summary>
    [Serialized]
    private SceneObject _sceneObject;

    /// <summary>Seconds from the event to the switch.</summary>
    [Serialized]
    private float _delay;

    /// <summary>Cancels a delayed switch.</summary>
    [Serialized]
    private EventSignalContainer? _cancelEvent;

    /// <summary>Ignores the event while this global flag is true.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _unless = new(VariableFieldOptions.CanBeNull);

    private readonly Action _switch;

    protected SwitchOnEventRaised() => _switch = Switch;

    protected abstract bool IsShown { get; }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _event.Register(_switch);
        _cancelEvent?.Register(StopAllRoutines);
    }

    protected override void WhenDisabled()
    {
        _event.Unregister(_switch);
        _cancelEvent?.Unregister(StopAllRoutines);
        base.WhenDisabled();
    }

    private void Switch()
    {
        _unless.Get(null);
        if (_unless.Value)
            return;
        if (_delay > 0)
            StartRoutine(SwitchLater());
        else
            _sceneObject.SetActive(IsShown);
    }

    private IEnumerator SwitchLater()
    {
        yield return Wait.Seconds(_delay);
        if (Alive(_sceneObject))
            _sceneObject.SetActive(IsShown);
    }
}

public sealed class EnableOnEventRaised : SwitchOnEventRaised
{
    protected override bool IsShown => true;
}

public sealed class DisableOnEventRaised : SwitchOnEventRaised
{
    protected override bool IsShown => false;
}
