using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game;

/// <summary>
/// Reads remote values from the ad service. They are untrusted input: invalid text is logged and ignored.
/// </summary>
public sealed class DirectQuellnetRemoteDataProvider : IRemoteDataProvider
{
    /// <summary>Larger magnitudes are treated as typos; they would overflow counters and stall timers.</summary>
    private const double MaxMagnitude = 1e9;

    public bool DoesRemoteDataExist(string remoteName) =>
        CanRead(remoteName) && !string.IsNullOrEmpty(Services.RemoteValues.GetText(remoteName));

    public T GetRemoteData<T>(string remoteName, T defaultValue)
    {
        Log.Info("VANT_TAMSKSUITE : Loading remote data, " + remoteName);
        return GetRemoteDataFromQuellnet(remoteName, defaultValue);
    }

    /// <summary>Before the service is initialized this returns the type's default, not the given one.</summary>
    public T GetRemoteDataFromQuellnet<T>(string variableName, T defaultValue)
    {
        if (!CanRead(variableName))
            return default!;
        var text = Services.RemoteValues.GetText(variableName);
        if (string.IsNullOrEmpty(text))
            return defaultValue;
        Log.Info("Remote Variable found from server! : remoteValStr = " + text);
        return Fits(variableName, typeof(T), out var value) ? (T)value : defaultValue;
    }

    /// <summary>Parses a remote value, and logs a warning if it is invalid.</summary>
    internal static bool Fits(string name, Type type, [NotNullWhen(true)] out object? value)
    {
        var text = Services.RemoteValues.GetText(name);
        value = type == typeof(string) ? text : ConvertTo(type, Parse(text));
        if (value is null)
            Log.Warning($"The remote value {name} is not a valid {type.Name} and is ignored");
        return value is not null;
    }

    private static bool CanRead(string? name)
    {
        if (name is null)
            Log.Info("Aborting - Attempting to load remote data for a null object.");
        else if (!Services.Ads.IsInitialized)
            Log.Info("Aborting - Remote parameters cannot be read before the SDK has initialized.");
        return name is not null && Services.Ads.IsInitialized;
    }

    private static object Parse(string text) =>
        bool.TryParse(text, out var flag) ? flag
        : int.TryParse(text, out var integer) ? integer
        : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : text;

    private static object? ConvertTo(Type type, object parsed)
    {
        if (parsed is int or float && !(Math.Abs(Convert.ToDouble(parsed)) <= MaxMagnitude))
            return null;
        try
        {
            return Convert.ChangeType(parsed, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            return null;
        }
    }
}
