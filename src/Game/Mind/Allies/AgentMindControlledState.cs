/*
 * Entering saves the character's side and path settings, puts it on the player's side and starts
 * pathfinding; exiting restores them. In between, each update asks NextDestination for a point,
 * which depends on the formation position, the current target, the line of fire and the selected
 * ability's range. The group boss tag is required of targets only while this state runs.
 */
namespace Game;

/// <summary>
/// An ally walks to its formation position beside the mind, and approaches the group boss, its only target.
/// </summary>
public sealed class AgentMindControlledState : InitializedMonoStateComponent
{
    /// <summary>
    /// Used as both the arrival distance and the seconds between path searches, since the destination keeps moving.
    /// </summary>
    private const float CloseFollowing = 0.05f;
    private const float ApproachRate = 8;

    [Serialized]
    private GenericKey _groupBossTag;

    /// <summary>Meters per second, to keep up with the mind; 0 keeps the character's own.</summary>
    [Serialized]
    private float _speed;

    private readonly Timer _randomPlaceTimer = new(2, false);
    private AgentTargetingDataSet _targetingData;
    private MindControllableDataSet _mindControllable;
    private AbilityTypeDataSet _skillData;
    private AIAgentDataSet _aiData;
    private (float PathTimerDuration, float EndReachedDistance, float MaxSpeed) _defaultPath;
    private TagAndLayer _defaultSide;
    private float _randomPlacePointPercentage;

    private PathfindingCalculatorLite Agent => _aiData.Agent;

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _mindControllable = Main.GetDataSet<MindControllableDataSet>();
        _skillData = RQAttributes.GetSkillData(Main);
        _aiData = Main.GetDataSet<AIAgentDataSet>();
        _targetingData.AddMustExistTag(_groupBossTag);
        _defaultSide = TagAndLayer.Of(Main.SceneObject);
        new TagAndLayer("Player", "Player").ApplyTo(Main.SceneObject);
        // Must be read before the lines below overwrite the agent's values, because exit writes
        // this tuple back.
        _defaultPath = (Agent.PathTimer.Duration, Agent.EndReachedDistance, Agent.MaxSpeed);
        if (_speed > 0)
            Agent.MaxSpeed = _speed;
        Agent.PathTimer.Duration = Agent.EndReachedDistance = CloseFollowing;
        _aiData.StartPathfinding();
        // Starts the timer at its full duration, so that the first approach picks a random
        // fraction instead of using 0.
        _randomPlaceTimer.ElapsedTime = _randomPlaceTimer.Duration;
        this.OnUpdate(s => s.Agent.destination = s.NextDestination());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _defaultSide.ApplyTo(Main.SceneObject);
        (Agent.PathTimer.Duration, Agent.EndReachedDistance, Agent.MaxSpeed) = _defaultPath;
        _targetingData.RemoveMustExistTag(_groupBossTag);
        _aiData.StopPathfinding();
    }

    /// <summary>
    /// Without a target the ally goes to its post. If the shot is blocked or the target is at or
    /// beyond ability range, it walks straight at the target; otherwise it stays near its post,
    /// shifted a little toward the target.
    /// </summary>
    private Vector3 NextDestination()
    {
        var post = _mindControllable.Destination;
        if (_targetingData.CurrentTarget?.MovementTransform.Position is not { } target)
            return post;
        var distance = Vector3.Distance(Main.MovementTransform.Position, target);
        if (_targetingData.IsShotBlocked || distance >= _skillData.SelectedAbilityData.AbilityRange)
            return target;
        _randomPlaceTimer.Tick(1);
        if (_randomPlaceTimer.IsFinished)
        {
            _randomPlacePointPercentage = Rng.Range(0f, 1f);
            _randomPlaceTimer.Reset();
        }
        // With a fraction of 0.5 and a 0.02 s frame, this is 0.5 * 0.16, so 8% of the way from
        // post to target.
        return Vector3.Lerp(post, target, _randomPlacePointPercentage * Math.Min(Time.Delta * ApproachRate, 1));
    }
}
