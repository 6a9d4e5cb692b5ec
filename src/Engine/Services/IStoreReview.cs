namespace Engine;

/// <summary>Asks the player, in the store's own words, to rate the game. It never tells what he answered.</summary>
public interface IStoreReview
{
    /// <summary>Fetches what the launch needs.</summary>
    ReviewOperation RequestFlow();

    ReviewOperation LaunchFlow(object? reviewInfo);
}
