namespace Vantor;

/// <summary>Base of the states that ask a runner directly to start and cancel mains.</summary>
public abstract class RunnerRequestState : MonoStateComponent
{
    protected const string ChangeRequestID = "PrefabChange";
    protected const string LocomotionRequestID = "OrdynLocomotionBodyRuleState";

    [Serialized]
    private VantDataSetGetter<OrdynDelegatedMainRunnerDataSet> _runnerData = new();

    [Serialized]
    private List<RelationKey> _userToUsedRelations = [];

    [Serialized]
    private List<RelationKey> _usedToUserRelations = [];

    public OrdynDelegatedMainRunnerDataSet RunnerData => _runnerData.Data;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _runnerData.GetDataSet(Main);
    }

    /// <summary>Does nothing without a template.</summary>
    protected void RequestStart(SceneObject? prefab, string requestID)
    {
        if (Alive(prefab))
            RunnerData.RequestStartMain(
                new(requestID, prefab.PoolID(), prefab, false, _userToUsedRelations, _usedToUserRelations)
            );
    }

    /// <summary>Cancels the oldest running instance; does nothing without a template.</summary>
    protected void RequestCancel(SceneObject? prefab)
    {
        if (Alive(prefab))
            RunnerData.RequestCancelMain(new(ChangeRequestID, prefab.PoolID()));
    }
}
