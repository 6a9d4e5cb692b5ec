/*
 * Puts one fixed prefix before messages, so they can be filtered.
 */
namespace Game;

internal static class AdLog
{
    public static void Info(string text) => Log.Info("VANTOR-QUELLNET : " + text);
}
