namespace Vantor;

/// <summary>A main's life state and its pending requests.</summary>
public interface ILivingDataSet : IMBDataSet
{
    /// <summary>Requests the main's death.</summary>
    bool ShouldDieTrigger { get; set; }

    bool IsDead { get; set; }

    /// <summary>Requests the main's revival.</summary>
    bool ShouldReviveTrigger { get; set; }

    /// <summary>Not dead, and no request is pending.</summary>
    bool IsAlive { get; }
}
