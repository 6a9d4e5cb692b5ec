namespace Vantor;

/// <summary>Acts when one of its own action keys is invoked.</summary>
public interface IActionKeyInvokable
{
    void Invoke(ActionKey key);
}
