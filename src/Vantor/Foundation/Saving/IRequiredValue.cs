namespace Vantor;

/// <summary>Marks a type whose users can't do without a value. A saved null is invalid, and the authored value is kept.</summary>
public interface IRequiredValue;
