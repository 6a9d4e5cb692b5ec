using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>An asset that identifies a variable with a known value type.</summary>
public abstract class CustomVariableKey<T> : CustomVariableKey, IVariableKeyProvider<T>
{
    /// <summary>A key-value pair in authored data.</summary>
    public record struct Field
    {
        [Serialized]
        public CustomVariableKey<T>? Key;

        [Serialized]
        public T Value;
    }

    public override Type VariableType => typeof(CustomVariable<T>);

    public override Type ValueType => typeof(T);

    /// <summary>
    /// Returns the blackboard's variable for this key. The blackboard logs an error if it is missing.
    /// </summary>
    public IVariable<T>? Get(IVariableBlackboard? variableBlackboard) => variableBlackboard?.Get(this, false);

    /// <summary>Like <see cref="Get"/>, but logs nothing if the variable is missing.</summary>
    public bool TryGet(IVariableBlackboard? variableBlackboard, [NotNullWhen(true)] out IVariable<T>? variable)
    {
        variable = variableBlackboard?.HasKey(this, true) == true ? Get(variableBlackboard) : null;
        return variable is not null;
    }

    public IVariable<T>? GetGlobal(BlackboardKey blackboardKey) => Get(GlobalBlackboardKeeper.Get(blackboardKey));

    public bool GlobalContains(BlackboardKey blackboardKey) =>
        GlobalBlackboardKeeper.Get(blackboardKey)?.HasKey(this, true) ?? false;

    /// <summary>
    /// Returns the value from an actor's blackboard, or the default value if the main is not an actor.
    /// </summary>
    public T? GetValue(IMainBehaviour? mainBehaviour) =>
        mainBehaviour is IActor actor && Get(actor.VariableBlackboard) is { } variable ? variable.Value : default;

    public CustomVariable<T> CreateVariable(T value)
    {
        var variable = CreateVariable();
        variable.Value = value;
        return variable;
    }

    public CustomVariable<T> CreateVariable() => CreatePreconfiguredType();

    /// <summary>Creates a variable of the class that suits the value type.</summary>
    public virtual CustomVariable<T> CreatePreconfiguredType() => PreconfiguredVariableFactory.Create<T>(ValueType)!;

    public override IVariable? FindIn(IVariableBlackboard blackboard) => Get(blackboard);

    public override CustomVariable CreateBaseVariable() => CreateVariable();

    public IVariable<T>? CastVariable(IVariable? variable) => variable as IVariable<T>;

    /// <summary>Deep-copies the value. Engine objects are shared.</summary>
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
