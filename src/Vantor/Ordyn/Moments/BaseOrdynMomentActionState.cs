namespace Vantor;

/// <summary>Base of states that act when a moment passes, at most once per enter.</summary>
public abstract class BaseOrdynMomentActionState : InitializedMonoStateComponent, IAuthoringStep
{
    [Serialized]
    private string _momentID = "";

    /// <summary>Defaults to the moment state on this object.</summary>
    [Serialized]
    private OrdynAnimationMomentState? _momentState;

    private Subscription? _moment;

    void IAuthoringStep.Author() => OnValidate();

    protected virtual void OnValidate() => _momentState ??= GetComponent<OrdynAnimationMomentState>();

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _moment = this.OnMoment(_momentState!.GetMoment(_momentID), (s, _) => s.OnMomentPassed());
    }

    protected virtual void OnMomentAction() { }

    /// <summary>Ignores the moment until the next enter.</summary>
    protected void Disarm() => _moment?.Release();

    private void OnMomentPassed()
    {
        Disarm();
        OnMomentAction();
    }
}
