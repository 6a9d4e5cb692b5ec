namespace Game;

internal static class Attribo
{
    public static AttributionSettings DefaultSettings(string appToken) =>
        new(appToken, AttributionEnvironment.Production, MaySuppressLog: true) { SendsInBackground = true };

    /// <summary>Returns the scene object that represents the running service.</summary>
    public static SceneObject Start(AttributionSettings settings)
    {
        var service = new SceneObject("Attribo");
        Services.Attribution.Start(settings);
        return service;
    }

    /// <summary>The token itself never reaches the log.</summary>
    public static void LogStart(string appToken)
    {
        if (appToken == "")
            Log.Error("Attribo token is empty!!!");
        Log.Info("Attribo initializing with token : ");
    }
}
