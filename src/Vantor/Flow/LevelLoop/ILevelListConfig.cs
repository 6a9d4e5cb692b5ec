namespace Vantor;

/// <summary>The level scenes in play order.</summary>
public interface ILevelListConfig
{
    int TotalLevelCount { get; }

    /// <summary>The scene at an index from 0 to the count less 1.</summary>
    string GetLevel(int index);
}

public sealed class ILevelListConfigCVK : CustomVariableKey<ILevelListConfig>;
