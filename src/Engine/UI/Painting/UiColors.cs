namespace Engine;

/// <summary>The meaning of a color, consistent across the UI.</summary>
public enum UiRole
{
    /// <summary>Everything else.</summary>
    Plain,

    /// <summary>Confirm, buy, owned.</summary>
    Go,

    /// <summary>Requires watching an ad.</summary>
    Watch,

    /// <summary>Leave, enemy.</summary>
    Danger,

    /// <summary>Reward, new, shop.</summary>
    Prize,

    /// <summary>Navigates to another screen.</summary>
    Place,

    /// <summary>Disabled.</summary>
    Off,

    /// <summary>A card in a shop.</summary>
    Paper,
}

/// <summary>The top, face, lip and text colors of a role.</summary>
public readonly record struct UiTones(Color Top, Color Face, Color Lip, Color Text);

/// <summary>The UI palette.</summary>
public static class UiColors
{
    public static readonly Color Ink = Color.Parse("#2B2E4F");
    public static readonly Color Night = Color.Parse("#23264ABD");
    public static readonly Color Paper = Color.Parse("#FFFCF3");
    public static readonly Color PaperLow = Color.Parse("#FBF1DC");
    public static readonly Color PaperLip = Color.Parse("#D8C29B");
    public static readonly Color WellTop = Color.Parse("#EADBBA");
    public static readonly Color Well = Color.Parse("#F1E4C8");
    public static readonly Color WellEdge = Color.Parse("#E4D2AE");
    public static readonly Color Shade = Color.Parse("#1E235042");

    /// <summary>Indexed by role.</summary>
    private static readonly UiTones[] Tones =
    [
        new(Color.Parse("#FFFFFF"), Color.Parse("#EFF1FB"), Color.Parse("#AFB6D6"), Ink),
        new(Color.Parse("#74F0DF"), Color.Parse("#34D1BE"), Color.Parse("#12877B"), Color.Parse("#0C3A42")),
        new(Color.Parse("#A98DFF"), Color.Parse("#7E5BE8"), Color.Parse("#4F33AC"), Color.White),
        new(Color.Parse("#FF8E80"), Color.Parse("#F2574B"), Color.Parse("#A8302F"), Color.White),
        new(Color.Parse("#FFDD75"), Color.Parse("#FFC02E"), Color.Parse("#C57A14"), Color.Parse("#53300A")),
        new(Color.Parse("#DDF3FD"), Color.Parse("#A6D9F4"), Color.Parse("#5593BC"), Ink),
        new(Color.Parse("#E3E4EE"), Color.Parse("#D3D5E3"), Color.Parse("#B5B8CC"), Color.Parse("#8B8FAC")),
        new(Color.White, Color.Parse("#FFF6E2"), PaperLip, Ink),
    ];

    public static UiTones Of(UiRole role) => Tones[(int)role];
}
