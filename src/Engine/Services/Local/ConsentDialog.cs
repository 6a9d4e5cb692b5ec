namespace Engine;

/// <summary>The dialog with a switch for each thing that the player may allow.</summary>
public sealed class ConsentDialog : ServiceDialog
{
    [Serialized]
    private Toggle _ads;

    [Serialized]
    private Toggle _statistics;

    public Toggle Ads => _ads;

    public Toggle Statistics => _statistics;
}
