namespace Engine;

/// <summary>Shows the store's own rating prompt. The player's answer is never reported.</summary>
public interface IStoreReview
{
    /// <summary>Requests the data that <see cref="LaunchFlow"/> needs.</summary>
    ReviewOperation RequestFlow();

    ReviewOperation LaunchFlow(object? reviewInfo);
}
