/*
 * Turns the error code of a finished review operation into a bool, so that a caller can log and
 * stop in one condition.
 */
namespace Game;

internal static class ReviewOperationExtensions
{
    /// <returns>Whether the operation failed.</returns>
    public static bool LogIfFailed(this ReviewOperation operation, string name, EngineObject context)
    {
        if (operation.Error == ReviewErrorCode.NoError)
            return false;
        Log.Error($"Review operation failed, {name}(), err = {operation.Error}", context);
        return true;
    }
}
