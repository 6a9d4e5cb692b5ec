namespace Vantor;

/// <summary>Whether a main lives, and what is asked of it.</summary>
public interface ILivingDataSet : IMBDataSet
{
    /// <summary>Asks the main to die.</summary>
    bool ShouldDieTrigger { get; set; }

    bool IsDead { get; set; }

    /// <summary>Asks the main to come back to life.</summary>
    bool ShouldReviveTrigger { get; set; }

    /// <summary>Neither dead nor asked to die or to come back.</summary>
    bool IsAlive { get; }
}
