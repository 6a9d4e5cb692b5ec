namespace Vantor;

/// <summary>Reports that an animator has bound its bones anew.</summary>
public interface IAnimatorRebindNotifier
{
    event Action? onAnimatorRebind;
}
