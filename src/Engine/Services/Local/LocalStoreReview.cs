/*
 * Finishes the request after a short timer and the launch when the player closes a dialog.
 */
namespace Engine;

/// <summary>A stand-in that shows a local dialog instead of the store's prompt.</summary>
internal sealed class LocalStoreReview : IStoreReview
{
    private const float ResponseTime = 0.2f;

    public ReviewOperation RequestFlow()
    {
        var operation = new ReviewOperation();
        Services.Respond(ResponseTime, () => operation.Finish(ReviewErrorCode.NoError, "review"));
        return operation;
    }

    public ReviewOperation LaunchFlow(object? reviewInfo)
    {
        var operation = new ReviewOperation();
        // A missing template gives null; finishing with an error then keeps a routine that yields
        // the operation from waiting forever.
        if (ServiceDialog.Open("Services/Review") is { } dialog)
            dialog.Ended += _ => operation.Finish(ReviewErrorCode.NoError);
        else
            operation.Finish(ReviewErrorCode.ErrorLaunchingFlow);
        return operation;
    }
}
