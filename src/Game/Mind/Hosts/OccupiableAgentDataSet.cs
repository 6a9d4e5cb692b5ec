/*
 * Holds the main occupying an agent; null means none is recorded.
 */
namespace Game;

public sealed class OccupiableAgentDataSet : MBDataSet
{
    public IMainBehaviour? Occupier { get; set; }
}
