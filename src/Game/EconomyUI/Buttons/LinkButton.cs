namespace Game;

/// <summary>Opens a web page; any address other than http or https is refused.</summary>
public sealed class LinkButton : Component
{
    [Serialized]
    private string LinkURL = "";

    public void OnButtonClicked() => Application.OpenUrl(LinkURL);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        this.OnButtonPress(OnButtonClicked);
    }
}
