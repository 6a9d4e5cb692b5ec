using System.Text;

namespace Drevno;

/// <summary>A sequence of Unicode code points. An invalid one is shown as the replacement character.</summary>
public readonly struct Emoji(params int[] codePoints)
{
    /// <summary>Unicode code points.</summary>
    [Serialized]
    private readonly int[]? codes = codePoints;

    public override string ToString() =>
        string.Concat((codes ?? []).Select(code => Rune.IsValid(code) ? new Rune(code) : Rune.ReplacementChar));
}
