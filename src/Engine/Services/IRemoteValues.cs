namespace Engine;

/// <summary>Texts by name that the publisher keeps outside the game.</summary>
public interface IRemoteValues
{
    string GetText(string name, string otherwise = "");
}
