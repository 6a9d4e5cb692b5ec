namespace Engine;

/// <summary>What a colour says, everywhere in the interface.</summary>
public enum UiRole
{
    /// <summary>All else.</summary>
    Plain,

    /// <summary>On, buy, yours.</summary>
    Go,

    /// <summary>Costs a video.</summary>
    Watch,

    /// <summary>Leave, enemy.</summary>
    Danger,

    /// <summary>Won, new, shop.</summary>
    Prize,

    /// <summary>Leads to a place.</summary>
    Place,

    /// <summary>Can't be pressed.</summary>
    Off,
}

/// <summary>The upper colour, face, lip and text of a role.</summary>
public readonly record struct UiTones(Color Top, Color Face, Color Lip, Color Text);

/// <summary>The colours of the interface.</summary>
public static class UiColours
{
    public static readonly Color Ink = Hex("#2B2E4F");
    public static readonly Color Soft = Hex("#6F7396");
    public static readonly Color Night = Hex("#23264ABD");
    public static readonly Color Paper = Hex("#FFFCF3");
    public static readonly Color PaperLow = Hex("#FBF1DC");
    public static readonly Color PaperLip = Hex("#D8C29B");
    public static readonly Color WellTop = Hex("#EADBBA");
    public static readonly Color Well = Hex("#F1E4C8");
    public static readonly Color WellEdge = Hex("#E4D2AE");
    public static readonly Color Dusk = Hex("#6A78C4");
    public static readonly Color Shade = Hex("#1E235042");

    private static readonly UiTones[] Tones =
    [
        new(Hex("#FFFFFF"), Hex("#EFF1FB"), Hex("#AFB6D6"), Ink),
        new(Hex("#74F0DF"), Hex("#34D1BE"), Hex("#12877B"), Hex("#0C3A42")),
        new(Hex("#A98DFF"), Hex("#7E5BE8"), Hex("#4F33AC"), Color.White),
        new(Hex("#FF8E80"), Hex("#F2574B"), Hex("#A8302F"), Color.White),
        new(Hex("#FFDD75"), Hex("#FFC02E"), Hex("#C57A14"), Hex("#53300A")),
        new(Hex("#DDF3FD"), Hex("#A6D9F4"), Hex("#5593BC"), Ink),
        new(Hex("#E3E4EE"), Hex("#D3D5E3"), Hex("#B5B8CC"), Hex("#8B8FAC")),
    ];

    public static UiTones Of(UiRole role) => Tones[(int)role];

    private static Color Hex(string text) =>
        Color.TryParse(text, out var colour) ? colour : throw new FormatException(text);
}
