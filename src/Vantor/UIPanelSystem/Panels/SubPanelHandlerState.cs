/*
 * Answers four global request signals, each with the command signal of the same kind and the same
 * panel key, but only for the panel this state refers to. On entry it finds the panel object
 * through the blackboard, takes its key owner, initializes it and subscribes. The four handlers
 * just choose the command; Relay compares the keys and raises it.
 */
namespace Vantor;

/// <summary>Turns the global requests for a panel that belongs to no group into the matching global commands.</summary>
public class SubPanelHandlerState : MonoStateComponent
{
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _panelMainBehaviourSceneObject = new();

    private IPanelKeyOwner? _panelKeyOwner;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _panelMainBehaviourSceneObject.Get(VariableBlackboard);
        var main = _panelMainBehaviourSceneObject.Value?.GetComponent<IMainBehaviour>();
        _panelKeyOwner = main as IPanelKeyOwner;
        // One check covers three cases: no object, an object without a main behaviour, and a main
        // behaviour that owns no key. Nothing is subscribed then, so requests are ignored.
        if (_panelKeyOwner is null)
        {
            Log.Error($"{Name} does not reference an object with a panel.", this);
            return;
        }
        main!.InitializeIfNot();
        this.Subscribe(DirezizUIPanelCommandKeeper.AppearRequest, (s, request) => s.OnAppearRequest(request));
        this.Subscribe(
            DirezizUIPanelCommandKeeper.ImmediateAppearRequest,
            (s, request) => s.OnAppearImmediateRequest(request)
        );
        this.Subscribe(DirezizUIPanelCommandKeeper.HideRequest, (s, request) => s.OnHideRequest(request));
        this.Subscribe(
            DirezizUIPanelCommandKeeper.ImmediateHideRequest,
            (s, request) => s.OnHideImmediateRequest(request)
        );
    }

    protected virtual void OnAppearRequest(PanelRequestArg request) =>
        Relay(request, DirezizUIPanelCommandKeeper.AppearCommand);

    protected virtual void OnAppearImmediateRequest(PanelRequestArg request) =>
        Relay(request, DirezizUIPanelCommandKeeper.ImmediateAppearCommand);

    protected virtual void OnHideRequest(PanelRequestArg request) =>
        Relay(request, DirezizUIPanelCommandKeeper.HideCommand);

    protected virtual void OnHideImmediateRequest(PanelRequestArg request) =>
        Relay(request, DirezizUIPanelCommandKeeper.ImmediateHideCommand);

    private void Relay(PanelRequestArg request, PanelCommandSignalContainer command)
    {
        // The signals are global, so requests for other panels arrive here too and are dropped.
        // The owner is set by then, as the subscriptions follow the null check.
        if (UIPanelKey.AreSame(request.PanelKey, _panelKeyOwner!.PanelKey))
            command.Raise(new(request.PanelKey));
    }
}
