namespace Vantor;

/// <summary>Marks an interface whose instances can be cast with <c>InterfaceAs</c>.</summary>
public interface ICastableInterface;
