/*
 * Plays the kneel animation with no timer or end callback, so something else must end it.
 */
namespace Game;

public sealed class KneelDisableState : GenericDisableState
{
    protected override void OnDisableBegin() => Play(Main.GetDataSet<KneelDisableDataSet>());

    protected override void OnDisableEnd() { }
}
