namespace Game;

/// <summary>Shows the button that rings the phone.</summary>
public sealed class PhoneBoothOccupiedState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<PhoneBoothDataSet> _phoneBoothData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var data = _phoneBoothData.GetDataSet(Main);
        // Clear a tap left over from the frame in which the player last left.
        data.PhoneRinging = false;
        data.TapButton.SceneObject.SetActive(true);
        data.Canvas.SetActive(true);
        data.ExitButton.SetActive(true);
        this.OnClick(data.TapButton, s => s.OnTapAction());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _phoneBoothData.Data.TapButton.SceneObject.SetActive(false);
    }

    public void OnTapAction() => _phoneBoothData.Data.PhoneRinging = true;
}
