/*
 * Forwards the enter and exit events of its object's TriggerDetector to the TriggerDetectorInverse
 * on the touched object, passing its own collider as the one that arrived or left. WhenStarted
 * finds both components and subscribes, Receiver picks the target anew for each event, and
 * WhenDestroyed unsubscribes.
 */
namespace Vantor;

/// <summary>Reports its own collider to the inverse detectors that its trigger touches.</summary>
public sealed class TriggerDetectorInverseNotifier : Component
{
    /// <summary>Engine tags of the objects to report to.</summary>
    [Serialized, TagName]
    private List<string> _allowedTagList = [];

    private readonly HashSet<string> _allowedTagSet = [];
    private TriggerDetector? _triggerDetector;
    private Collider? _collider;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _triggerDetector = GetComponent<TriggerDetector>();
        _collider = GetComponent<Collider>();
        // An empty list leaves the set empty, and Receiver then finds no target for any tag.
        _allowedTagSet.UnionWith(_allowedTagList);
        if (_triggerDetector is null || _collider is null)
        {
            Log.Error($"{Name} has no trigger detector or no collider to report.", this);
            return;
        }
        _triggerDetector.onTriggerEnter += RaiseEnter;
        _triggerDetector.onTriggerExit += RaiseExit;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // If only the collider was missing, nothing was subscribed, and removing an absent handler
        // does nothing.
        if (_triggerDetector is null)
            return;
        _triggerDetector.onTriggerEnter -= RaiseEnter;
        _triggerDetector.onTriggerExit -= RaiseExit;
    }

    /// <summary>
    /// _collider is set here, because WhenStarted subscribes only after both lookups succeed.
    /// </summary>
    private void RaiseEnter(Collider other) => Receiver(other)?.NotifyEnter(_collider!);

    private void RaiseExit(Collider other) => Receiver(other)?.NotifyExit(_collider!);

    private TriggerDetectorInverse? Receiver(Collider other) =>
        _allowedTagSet.Contains(other.SceneObject.Tag) ? other.GetComponent<TriggerDetectorInverse>() : null;
}
