namespace Vantor;

/// <summary>Copies values between variables of the actor and its relatives, and finishes.</summary>
public abstract class SetRelationListState<TKey, T> : MonoStateComponent
    where TKey : CustomVariableKey<T>
{
    [Serialized]
    private List<Setup> _setups = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        foreach (var setup in _setups)
        {
            // Relatives change: what an earlier entry found must not stand in for one that is gone.
            var (set, target) = (setup.Set.Copy(), setup.Target.Copy());
            set.Get(VariableBlackboard);
            target.Get(VariableBlackboard);
            set.Value = target.Value;
        }
        FinishIfNot();
    }

    public record struct Setup
    {
        /// <summary>Receives the value.</summary>
        [Serialized]
        public RelationVariableField<TKey, T> Set;

        /// <summary>Gives the value.</summary>
        [Serialized]
        public RelationVariableField<TKey, T> Target;
    }
}

public sealed class OnEnterSetRelationFloatListState : SetRelationListState<floatCVK, float>;

public sealed class OnEnterSetRelationIntListState : SetRelationListState<intCVK, int>;
