namespace Game;

/// <summary>The store's own way to ask players for a review. A platform that has one registers it as singleton instance.</summary>
public interface IReviewManager
{
    ReviewOperation RequestReviewFlow();
    ReviewOperation LaunchReviewFlow(object? reviewInfo);
}

public enum ReviewErrorCode
{
    NoError = 0,
    ErrorRequestingFlow = 1,
    ErrorLaunchingFlow = 2,
    PlayStoreNotFound = 3,
}

/// <summary>A call to the store that is under way.</summary>
public sealed class ReviewOperation : IWaitable
{
    public bool Done { get; private set; }

    public ReviewErrorCode Error { get; private set; }

    /// <summary>What a request brings and the launch needs.</summary>
    public object? Result { get; private set; }

    public ReviewOperation Finish(ReviewErrorCode error, object? result = null)
    {
        (Error, Result, Done) = (error, result, true);
        return this;
    }
}

/// <summary>Stands in where there is no store: every call succeeds and nothing is shown.</summary>
public sealed class NoReviewManager : IReviewManager
{
    public ReviewOperation RequestReviewFlow() => new ReviewOperation().Finish(ReviewErrorCode.NoError);

    public ReviewOperation LaunchReviewFlow(object? reviewInfo) =>
        new ReviewOperation().Finish(ReviewErrorCode.NoError);
}
