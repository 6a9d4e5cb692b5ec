/*
 * Plays the ring clip on entering and clears the shared PhoneRinging flag when it ends, which lets
 * PhoneBoothStateMachine leave the ringing state.
 */
namespace Game;

/// <summary>Rings for as long as its clip plays.</summary>
public sealed class PhoneRingingState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<PhoneBoothDataSet> _phoneBoothData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var data = _phoneBoothData.GetDataSet(Main);
        data.Clipster.Play(data.PhoneRingClip, OnAnimEnd);
    }

    private void OnAnimEnd() => _phoneBoothData.Data.PhoneRinging = false;
}
