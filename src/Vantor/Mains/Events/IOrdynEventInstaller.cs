namespace Vantor;

/// <summary>A field that can make its event known ahead of the first subscriber.</summary>
public interface IOrdynEventInstaller
{
    void Install(IMainBehaviour selfMain);

    /// <summary>Forgets a global event with all its subscribers; other events end with their mains.</summary>
    void Remove();
}
