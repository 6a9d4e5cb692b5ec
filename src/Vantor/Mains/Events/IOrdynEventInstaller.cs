namespace Vantor;

/// <summary>A field that can create its event before the first subscriber registers.</summary>
public interface IOrdynEventInstaller
{
    void Install(IMainBehaviour selfMain);

    /// <summary>Removes a global event and its subscribers. Per-main events are removed with their mains.</summary>
    void Remove();
}
