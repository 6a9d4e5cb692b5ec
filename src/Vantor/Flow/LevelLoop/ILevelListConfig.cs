namespace Vantor;

/// <summary>The level scenes in play order.</summary>
public interface ILevelListConfig
{
    int TotalLevelCount { get; }

    /// <summary>Returns the scene name at a zero-based index.</summary>
    string GetLevel(int index);
}

public sealed class ILevelListConfigCVK : CustomVariableKey<ILevelListConfig>;
