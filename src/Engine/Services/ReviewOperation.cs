namespace Engine;

/// <summary>A pending call to the store; a routine can yield it.</summary>
public sealed class ReviewOperation : IWaitable
{
    public bool Done { get; private set; }

    public ReviewErrorCode Error { get; private set; }

    /// <summary>The request's result, to be passed to the launch.</summary>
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
