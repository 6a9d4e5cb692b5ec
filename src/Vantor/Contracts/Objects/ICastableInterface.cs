namespace Vantor;

/// <summary>An interface whose implementer can be asked for another type.</summary>
public interface ICastableInterface;
