namespace Engine;

/// <summary>A call to the store that is under way; a routine can yield it.</summary>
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

public enum ReviewErrorCode
{
    NoError,
    ErrorRequestingFlow,
    ErrorLaunchingFlow,
    PlayStoreNotFound,
}
