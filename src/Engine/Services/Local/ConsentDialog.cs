namespace Engine;

/// <summary>The consent dialog, with a toggle for each permission.</summary>
public sealed class ConsentDialog : ServiceDialog
{
    [Serialized]
    private Toggle _ads;

    [Serialized]
    private Toggle _statistics;

    public Toggle Ads => _ads;

    public Toggle Statistics => _statistics;
}
