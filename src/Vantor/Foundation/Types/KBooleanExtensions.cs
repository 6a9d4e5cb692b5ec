/*
 * Offers negation as a method, so it can end a call chain.
 */
namespace Vantor;

public static class KBooleanExtensions
{
    public static bool Not(this bool value) => !value;
}
