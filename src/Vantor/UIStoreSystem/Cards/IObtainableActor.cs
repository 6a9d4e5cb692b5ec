namespace Vantor;

/// <summary>Shows an item as too expensive, affordable, owned or chosen.</summary>
public interface IObtainableActor
{
    bool IsObtained { get; set; }
    bool IsObtainable { get; set; }

    void SetObtainable();
    void SetObtained();
    void SetNotObtainable();
    void SetSelected();
}
