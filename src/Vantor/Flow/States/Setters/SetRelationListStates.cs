namespace Vantor;

/// <summary>Copies values between variables of the actor and its relatives, then finishes.</summary>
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
            // Use fresh copies, so that a variable cached on an earlier enter is not reused after its relative is
            // removed.
            var (set, target) = (setup.Set.Copy(), setup.Target.Copy());
            set.Get(VariableBlackboard);
            target.Get(VariableBlackboard);
            set.Value = target.Value;
        }
        FinishIfNot();
    }

    public record struct Setup
    {
        /// <summary>The destination of the copy.</summary>
        [Serialized]
        public RelationVariableField<TKey, T> Set;

        /// <summary>The source of the copy.</summary>
        [Serialized]
        public RelationVariableField<TKey, T> Target;
    }
}

public sealed class OnEnterSetRelationFloatListState : SetRelationListState<floatCVK, float>;

public sealed class OnEnterSetRelationIntListState : SetRelationListState<intCVK, int>;
