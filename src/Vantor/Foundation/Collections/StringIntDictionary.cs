/*
 * Gives the dictionary from string to int a non-generic name.
 */
namespace Vantor;

public sealed class StringIntDictionary : Dictionary<string, int>;
