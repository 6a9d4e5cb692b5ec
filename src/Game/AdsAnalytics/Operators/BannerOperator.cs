namespace Game;

/// <summary>Creates its banner once and then refreshes the ready variable.</summary>
public abstract class BannerOperator : AdOperator
{
    protected bool _bannerCreated;

    public override void ExecuteLoad()
    {
        if (_bannerCreated)
        {
            AdLog.Info("Trying to create banner that was already created!");
            return;
        }
        _bannerCreated = true;
        Create();
        IsReady?.Request();
    }

    protected virtual void Create() { }
}
