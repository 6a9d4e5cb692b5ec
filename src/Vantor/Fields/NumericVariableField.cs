namespace Vantor;

/// <summary>
/// References a numeric variable of any type as a float. Without a variable, it reads and writes its default value and
/// logs nothing.
/// </summary>
public sealed class NumericVariableField : ResolvingVariableField<CustomVariableKey, INumericVariable>, ICheckedContent
{
    [Serialized, Word("default")]
    private float _defaultValue;

    public float Value
    {
        get =>
            !Application.IsPlaying ? 0
            : Variable is { } variable ? variable.GetFloatValue()
            : _defaultValue;
        set
        {
            if (!Application.IsPlaying)
                return;
            if (Variable is { } variable)
                variable.SetWithFloat(value);
            else
                _defaultValue = value;
        }
    }

    public string? ContentError => Key is null or INumericVariableKey ? null : $"{Key.Name} is not a numeric key";

    /// <summary>Resolves in the main's blackboard, or globally if there is no main.</summary>
    public INumericVariable? Get(
        IMainBehaviour? mainBehaviour,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false
    ) =>
        Alive(mainBehaviour)
            ? Get(mainBehaviour.MainBlackboard(), overridingRelation, useOverridingRelation)
            : GetGlobal();

    public INumericVariable? Get(
        IVariableBlackboard? localBlackboard,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false
    ) => Resolve(localBlackboard, overridingRelation, useOverridingRelation, ignorable: false);

    /// <summary>Returns null if the variable is not numeric.</summary>
    protected override INumericVariable? Find(CustomVariableKey key, IVariableBlackboard blackboard) =>
        blackboard.GetBoxed(key) as INumericVariable;

    protected override INumericVariable? WithoutGlobal() => null;

    protected override void LogMissingGlobal() { }
}
