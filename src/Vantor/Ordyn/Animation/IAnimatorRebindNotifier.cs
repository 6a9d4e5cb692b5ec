namespace Vantor;

/// <summary>Reports that an animator has rebound its bones.</summary>
public interface IAnimatorRebindNotifier
{
    event Action? onAnimatorRebind;
}
