/*
 * Subscribes to the listed windows on entry and turns their openings and closings into OnBegin,
 * OnUpdate and OnStop for subclasses. The _update subscription doubles as the flag for work in
 * progress, so OnStop is skipped when nothing has begun.
 */
namespace Vantor;

/// <summary>Base of states that work every frame from the opening of any of their windows to the closing of any.</summary>
public abstract class OrdynMomentWindowState : InitializedMonoStateComponent
{
    [Serialized]
    private OrdynAnimationMomentState _momentState;

    [Serialized]
    private List<string> _windowIDs = [];

    private Subscription? _update;

    protected MomentWindow? LatestWindow { get; private set; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var id in _windowIDs)
            this.OnWindow(_momentState.GetWindow(id), (s, window) => s.Open(window), (s, _) => s.StopIfNot());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Covers leaving while a window is still open.
        StopIfNot();
    }

    protected virtual void OnLatestWindowChanged() { }

    protected virtual void OnStop() { }

    protected virtual void OnBegin() { }

    protected virtual void OnUpdate() { }

    private void Open(MomentWindow window)
    {
        LatestWindow = window;
        OnLatestWindowChanged();
        // With windows at 0.2 to 0.6 and 0.4 to 0.8, work begins at 0.2, only LatestWindow changes
        // at 0.4, work stops at 0.6, and the closing at 0.8 finds nothing to stop.
        if (_update is not null)
            return;
        OnBegin();
        _update = this.OnUpdate(s => s.OnUpdate());
    }

    private void StopIfNot()
    {
        if (_update is null)
            return;
        OnStop();
        _update?.Release();
        _update = null;
    }
}
