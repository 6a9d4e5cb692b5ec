namespace Vantor;

/// <summary>Controls where a field finds its variable and what happens if there is none.</summary>
[Flags]
public enum VariableFieldOptions
{
    FromRelation = 2,
    Global = 4,

    /// <summary>Uses the default value instead of a variable.</summary>
    Direct = 8,
    ByActor = 16,
    IntentionalNull = 32,
    CanBeAddedAtRuntime = 64,
    ByMain = 128,
    CanBeNull = 256,
}
