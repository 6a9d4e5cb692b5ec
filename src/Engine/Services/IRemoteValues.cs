namespace Engine;

/// <summary>Named string values that the publisher configures remotely.</summary>
public interface IRemoteValues
{
    IEnumerable<string> Names { get; }

    string GetText(string name, string fallback = "");
}
