namespace Vantor;

/// <summary>Performs an action when one of its action keys is invoked.</summary>
public interface IActionKeyInvokable
{
    void Invoke(ActionKey key);
}
