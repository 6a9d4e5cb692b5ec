namespace Engine;

/// <summary>Texts by name that the publisher keeps outside the game.</summary>
public interface IRemoteValues
{
    IEnumerable<string> Names { get; }

    string GetText(string name, string otherwise = "");
}
