/*
 * Holds the ball's animation player and the flag that starts it rolling.
 */
namespace Game;

public sealed class MoneyBallDataSet : MBDataSet<MoneyBallDataSet>
{
    [Serialized]
    private AnimationPlayer _clipster;

    public AnimationPlayer Clipster => _clipster;

    public bool CanMove { get; set; }
}
