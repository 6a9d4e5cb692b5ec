using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>An asset that names one variable of a known value type.</summary>
public abstract class CustomVariableKey<T> : CustomVariableKey, IVariableKeyProvider<T>
{
    /// <summary>Pairs a key with a value in authored data.</summary>
    public record struct Field
    {
        [Serialized]
        public CustomVariableKey<T>? Key;

        [Serialized]
        public T Value;
    }

    public override Type VariableType => typeof(CustomVariable<T>);

    public override Type ValueType => typeof(T);

    /// <summary>The blackboard's variable for this key; a miss is told by the blackboard.</summary>
    public IVariable<T>? Get(IVariableBlackboard? variableBlackboard) => variableBlackboard?.Get(this, false);

    /// <summary>As <see cref="Get"/>, but quiet about a miss.</summary>
    public bool TryGet(IVariableBlackboard? variableBlackboard, [NotNullWhen(true)] out IVariable<T>? variable)
    {
        variable = variableBlackboard?.HasKey(this, true) == true ? Get(variableBlackboard) : null;
        return variable is not null;
    }

    public IVariable<T>? GetGlobal(BlackboardKey blackboardKey) => Get(GlobalBlackboardKeeper.Get(blackboardKey));

    public bool GlobalContains(BlackboardKey blackboardKey) =>
        GlobalBlackboardKeeper.Get(blackboardKey)?.HasKey(this, true) ?? false;

    /// <summary>The value in an actor's blackboard; the type's default for every other main.</summary>
    public T? GetValue(IMainBehaviour? mainBehaviour) =>
        mainBehaviour is IActor actor && Get(actor.VariableBlackboard) is { } variable ? variable.Value : default;

    public CustomVariable<T> CreateVariable(T value)
    {
        var variable = CreateVariable();
        variable.Value = value;
        return variable;
    }

    public CustomVariable<T> CreateVariable() => CreatePreconfiguredType();

    /// <summary>A new variable of the kind that suits the value type.</summary>
    public virtual CustomVariable<T> CreatePreconfiguredType() => PreconfiguredVariableFactory.Create<T>(ValueType)!;

    public override IVariable? FindIn(IVariableBlackboard blackboard) => Get(blackboard);

    public override CustomVariable CreateBaseVariable() => CreateVariable();

    public IVariable<T>? CastVariable(IVariable? variable) => variable as IVariable<T>;

    /// <summary>A copy of the value with all it holds; engine objects stay shared.</summary>
    public override object? CopyValue(IVariable variable) => LazyCloner.CloneRecursively(variable.BoxedValue);

    public override DebugOption? CreateDebugOption(IVariable? variable) =>
        CastVariable(variable) is not { } typed
            ? null
            : new DebugOption(
                ID,
                typeof(T),
                () => typed.GetValue(),
                value => typed.SetValue(TypeUtility.Unbox<T>(value)),
                GlobalBlackboardID
            );

    public override object? GetRemoteData(IRemoteDataProvider provider) => provider.GetRemoteData<T>(ID, default!);

    public override void ReplaceIfExists(IVariableBlackboard from, IVariableBlackboard to) => ReplaceOrAdd(from, to);

    public override void ReplaceOrAdd(IVariableBlackboard from, IVariableBlackboard to)
    {
        if (TryGet(from, out var variable))
            to.ReplaceOrCreateAdd(this, variable);
    }

    public override void MatchValueIfExists(IVariableBlackboard from, IVariableBlackboard to)
    {
        if (TryGet(from, out var source) && TryGet(to, out var target))
            target.Value = source.Value;
    }
}
