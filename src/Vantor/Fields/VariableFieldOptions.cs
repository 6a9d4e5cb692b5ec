namespace Vantor;

/// <summary>Where a field finds its variable, and what holds when there is none.</summary>
[Flags]
public enum VariableFieldOptions
{
    FromRelation = 2,
    Global = 4,

    /// <summary>No variable: the default value is the value.</summary>
    Direct = 8,
    ByActor = 16,
    IntentionalNull = 32,
    CanBeAddedAtRuntime = 64,
    ByMain = 128,
    CanBeNull = 256,
}
