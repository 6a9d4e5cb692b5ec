namespace Tests;

/// <summary>Makes key assets the way a tool would, by their id.</summary>
internal static class Keys
{
    public static TKey Make<TKey>(string id)
        where TKey : CustomVariableKey, new()
    {
        var key = new TKey();
        Application.IsPlaying = false;
        key.SetIDEditor(id);
        Application.IsPlaying = true;
        return key;
    }
}
