using System.Collections;

namespace Game;

/// <summary>Makes the user explode. A host takes no damage from its own explosion, but the mind is ejected.</summary>
public sealed class ExplodeAbilityState : TargetedRoutineAbilityState
{
    private const float ExhaleDelay = 0.1f;

    /// <summary>On the user's blackboard: where the explosion is placed.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _explosionPivot = new();

    [Serialized]
    private EventSignalContainer? _forceExhaleEvent;

    protected override IEnumerator AbilityDefinitionRoutine()
    {
        var user = CurrentAbilityUser;
        var condition = user.GetDataSet<AgentConditionData>();
        _explosionPivot.Get(user.Blackboard());
        var template = Main.GetDataSet<ExplodeAbilityDataSet>().ExplosionMainPrefab;
        var explosion = Spawn(template, (_explosionPivot.Value ?? MoveTransform).Position)!
            .GetComponent<IMainBehaviour>()!;
        explosion.InitializeIfNot();
        var info = explosion.GetDataSet<PhysicalHitInfoDataSet>();
        (info.ApplierMain, info.SourceMain, info.IgnoreSourceMain) = (user, user, condition.Occupied);
        explosion.BeginIfNot();
        yield return Yielders.Get(ExhaleDelay);

        if (condition.Occupied)
            _forceExhaleEvent?.Raise();
        Log.Info("killhostraisedya", this);
        yield return null;
    }
}
