namespace Engine;

/// <summary>The names of the 32 layers.</summary>
public static class Layers
{
    public const int Count = 32;
    private static readonly string[] Names = new string[Count];

    static Layers()
    {
        Forget();
        Runtime.OnReset(Forget);
    }

    /// <summary>The layer's number, or -1 for an unknown name.</summary>
    public static int Named(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);

    public static string NameOf(int layer) => layer is >= 0 and < Count ? Names[layer] : "";

    /// <summary>The number of a name, which takes the next free layer when it is new; -1 when all are taken.</summary>
    public static int Define(string name)
    {
        var layer = Named(name);
        if (layer < 0 && (layer = Array.IndexOf(Names, "")) >= 0)
            Names[layer] = name;
        return layer;
    }

    private static void Forget()
    {
        Array.Fill(Names, "");
        Names[0] = "Default";
    }
}
