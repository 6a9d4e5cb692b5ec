/*
 * Exposes four serialized clip transitions through read-only properties and plays none of them
 * itself; each can be null, so a reader has to check a clip before it uses it.
 */
namespace Game;

/// <summary>Names the clips of a toggleable for other components to read.</summary>
public sealed class OrdynToggleableAnimationDataSet : MBDataSet
{
    [Serialized]
    private ClipTransition? _openingClip;

    [Serialized]
    private ClipTransition? _openedClip;

    [Serialized]
    private ClipTransition? _closingClip;

    [Serialized]
    private ClipTransition? _closedClip;

    public ClipTransition? OpeningClip => _openingClip;
    public ClipTransition? OpenedClip => _openedClip;
    public ClipTransition? ClosingClip => _closingClip;
    public ClipTransition? ClosedClip => _closedClip;
}
