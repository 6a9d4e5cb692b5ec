/*
 * Drives a loose object's states from one fact, whether its data set has a grabber. Each change of
 * Grabber calls Evaluate, which tests the two conditions below and moves between the held and the
 * loose state.
 */
namespace Game;

/// <summary>Switches a loose object between lying in the world and being held, in the same call that grabs or drops it.</summary>
public sealed class GrabObjectSMC : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _initial = new();

    [Serialized]
    private StateField _grabbed = new();

    [Serialized]
    private StateField _notGrabbed = new();

    private GrabObjectDataSet _grabObjectData;

    protected override StateField InitialState => _initial;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _grabObjectData = Main.GetDataSet<GrabObjectDataSet>();
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // GrabObjectDataSet stores the new grabber before it raises this event, so the conditions
        // already see the new value.
        this.Subscribe(
            _grabObjectData,
            (d, h) => d.onGrabberChanged += h,
            (d, h) => d.onGrabberChanged -= h,
            (GrabObjectSMC s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? _) => s.Evaluate()
        );
    }

    protected override void OnRequireAddTransitions()
    {
        // The conditions are opposites, so one of these two exits fits at any time. No transition
        // leads back to the initial state.
        AddCallbackTransition(_initial, _grabbed, IsGrabbed);
        AddCallbackTransition(_initial, _notGrabbed, IsNotGrabbed);
        AddCallbackTransition(_grabbed, _notGrabbed, IsNotGrabbed);
        AddCallbackTransition(_notGrabbed, _grabbed, IsGrabbed);
    }

    private bool IsGrabbed() => _grabObjectData.IsGotGrabbed;

    private bool IsNotGrabbed() => !_grabObjectData.IsGotGrabbed;
}
