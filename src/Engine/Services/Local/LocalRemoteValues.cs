namespace Engine;

/// <summary>Takes remote values from content, and from whoever sets them in play.</summary>
public sealed class LocalRemoteValues : IRemoteValues
{
    private const string Authored = "Services/RemoteValues";
    private readonly Dictionary<string, string> _changed = [];

    public string GetText(string name, string otherwise = "") =>
        _changed.GetValueOrDefault(name)
        ?? Resources.Load<RemoteValueList>(Authored)?.Values.GetValueOrDefault(name)
        ?? otherwise;

    public void Set(string name, string text) => _changed[name] = text;
}
